import {t} from '@app/runtime/i18n/t'
import {useLoad} from '@app/runtime/screen/useLoad'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Header} from '@app/services/ui/Header'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {SelectableDeviceRow} from '../../common/devices/SelectableDeviceRow'
import {BottomBar} from '../../common/look/BottomBar'
import {EmptyView} from '../../common/look/EmptyView'
import {PageFrame} from '../../common/look/PageFrame'
import {PlanIcon} from '../../common/look/PlanIcon'
import {ThemedButton} from '../../common/look/ThemedButton'
import {NoNetwork} from '../../common/NoNetwork'
import {useNavigate} from '../../core/navigation'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import {requestStrategyDetail} from '../../core/services/plans'
import {useLoadReport} from '../../core/track/useLoadReport'
import type {Device, Id} from '../../core/types'
import {useLoadingOverlay} from '../../core/useLoadingOverlay'
import {useScreenParams} from '../../core/useScreenParams'
import {getContinuousCapableCameras} from './getContinuousCapableCameras'

async function fetchSelectableCameras(strategyId: Id): Promise<Device[]> {
  if (!strategyId) return []
  const {bindedDevices} = await requestStrategyDetail({id: strategyId})
  return getContinuousCapableCameras(bindedDevices)
}

/** Screen for selecting which cameras of a plan should get another recording mode. */
export function ModeCameraSelectionScreen() {
  const {strategyId = ''} = useScreenParams<'cloudStorageModeDeviceSelect'>()
  const {colors} = usePluginTheme()
  const go = useNavigate()
  const report = useLoadReport({screen: 'vCloudStorageModeDeviceSelect'})
  const {data, status, reload} = useLoad({
    load: () => fetchSelectableCameras(strategyId),
    reloadOnFocus: true,
    onLoaded: () => report.contentShown('network'),
    onFailed: () => report.contentShown('network'),
  })
  useLoadingOverlay(!data && status === 'loading')
  const [selectedKeys, setSelectedKeys] = useState<readonly (string | undefined)[]>([])
  const [barHeight, setBarHeight] = useState(0)
  function toggleCamera({key}: Device) {
    setSelectedKeys(keys => (keys.includes(key) ? keys.filter(other => other !== key) : [...keys, key]))
  }

  const cameras = data ?? []
  const selectedCameras = cameras.filter(({key}) => selectedKeys.includes(key))
  const areAllSelected = selectedCameras.length === cameras.length
  function openModeSetting() {
    const deviceList = selectedCameras.map(camera => pickDeviceRef(camera))
    go({
      route: 'cloudStorageModeSetting',
      params: {deviceList, isFromMultiChannel: true, strategyId},
      how: 'replace',
    })
  }
  return (
    <PageFrame
      background={colors.c43}
      header={<Header bgColor="transparent" />}
      replacement={!data && status === 'failed' && <NoNetwork onRefresh={() => void reload()} />}
      scroll={{contentContainerStyle: [styles.content, {paddingBottom: barHeight + 20}]}}
      foreground={
        <BottomBar style={styles.bar} onLayout={({nativeEvent}) => setBarHeight(nativeEvent.layout.height)}>
          <ThemedButton
            elementId="vipStrategySelectDevice_ok_5378e5"
            disabled={selectedCameras.length === 0}
            onPress={openModeSetting}
          >
            {t('button.ok')}
          </ThemedButton>
        </BottomBar>
      }
    >
      <AppText role="heading" size={24} color={colors.c40} style={styles.title}>
        {t('add_device_iot_type_title')}
      </AppText>
      <AppText size={13} color={colors.c41}>
        {t('device_aor_device_restriction_notice')}
      </AppText>
      {cameras.length > 0 && (
        <TouchableView
          role="checkbox"
          aria-checked={areAllSelected}
          elementId="vipStrategyCloudStorageModeDeviceSelect_selectAll_9222c8"
          throttle={false}
          style={styles.all}
          onPress={() => setSelectedKeys(areAllSelected ? [] : cameras.map(({key}) => key))}
        >
          <PlanIcon name={areAllSelected ? 'icon_checkbox_selected' : 'icon_checkbox_unselected'} size={20} />
          <AppText size={16} color={colors.c40}>
            {t('play_module_common_title_select_all')}
          </AppText>
        </TouchableView>
      )}
      <View style={styles.rows}>
        {cameras.map(camera => (
          <SelectableDeviceRow
            key={camera.key}
            device={camera}
            checked={selectedKeys.includes(camera.key)}
            elementId="vipStrategyCloudStorageModeDeviceSelect_device_857b98"
            onPress={toggleCamera}
          />
        ))}
      </View>
      {data?.length === 0 && <EmptyView name="pic_nodevice" text={t('service.unsupport.devices')} />}
    </PageFrame>
  )
}

const styles = StyleSheet.create({
  content: {gap: 12, paddingHorizontal: 20},
  title: {marginTop: 12, fontWeight: 'bold'},
  all: {flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingHorizontal: 12},
  rows: {gap: 10},
  bar: {position: 'absolute'},
})
