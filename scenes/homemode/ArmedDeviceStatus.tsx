import {EmptyView} from '@app/kits/scene/EmptyView'
import {NetworkErrorView} from '@app/kits/scene/NetworkErrorView'
import {t} from '@app/runtime/i18n/t'
import {useState} from 'react'
import {RefreshControl, StyleSheet} from 'react-native'
import {TitledPage} from '../common/page/TitledPage'
import {tintColor} from '../common/scene/tintColor'
import {readApp} from '../core/appModel'
import {currentFamily} from '../core/currentFamily'
import {getVelariImageUri} from '../core/pictures'
import type {SceneScreenProps} from '../core/routes'
import {ArmedDeviceStatusRow} from './ArmedDeviceStatusRow'
import {DeviceStateHelp} from './DeviceStateHelp'
import {useModeNames} from './modes'
import {useDeviceStates} from './useDeviceStates'

/** Arms and disarms single devices of the home mode. */
export function ArmedDeviceStatus({route}: SceneScreenProps<'ArmedDeviceStatus'>) {
  const [{familyId}] = useState(() => currentFamily(readApp()))
  const names = useModeNames(route.params)
  const {devices, status, reload, toggle} = useDeviceStates(familyId)
  const [isPulled, setPulled] = useState(false)
  const refresh = async () => {
    setPulled(true)
    await reload()
    setPulled(false)
  }
  const isFailed = status === 'failed' && devices.length === 0
  const isEmpty = status === 'ready' && devices.length === 0
  return (
    <TitledPage
      title={t('smart_modes_device_status')}
      tip={t('smart_device_statues_details_switch_mode_tips')}
      loading={status === 'loading' && !isPulled}
      headerProps={{bgColor: 'transparent', right: <DeviceStateHelp />}}
      fills={isFailed || isEmpty}
      scrollViewProps={{
        refreshControl: (
          <RefreshControl refreshing={isPulled} colors={[tintColor]} tintColor={tintColor} onRefresh={refresh} />
        ),
      }}
    >
      {isFailed && (
        <NetworkErrorView
          elementId="recommend_deviceArmed_networkRefresh_x93m5j"
          onRefresh={reload}
          style={styles.fill}
        />
      )}
      {isEmpty && (
        <EmptyView
          emptyImage={getVelariImageUri('emptyDevice')}
          content={t('smart_scene_no_applicable_device_yet')}
          style={styles.fill}
        />
      )}
      {!isFailed &&
        devices.map(device => (
          <ArmedDeviceStatusRow
            key={`${device.productId} ${device.deviceId}`}
            device={device}
            names={names}
            onToggle={toggle}
          />
        ))}
    </TitledPage>
  )
}

const styles = StyleSheet.create({fill: {flexGrow: 1}})
