import {Text} from '@app/kits/scene/appKit'
import {EmptyView} from '@app/kits/scene/EmptyView'
import {NetworkErrorView} from '@app/kits/scene/NetworkErrorView'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Spinner} from '@app/ui/Spinner'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {OptionCard} from '../common/page/OptionCard'
import {TitledList} from '../common/page/TitledPage'
import {readApp} from '../core/appModel'
import {addWidgetSiriShortcut} from '../core/bridge'
import {getVelariImageUri} from '../core/images'
import {buildDeviceShortcut} from './buildShortcut'
import {FamilyButton} from './FamilyButton'
import {SiriDeviceItem} from './SiriDeviceItem'
import type {ShortcutDevice} from './shortcutRecords'
import {useFamilyDevices} from './useFamilyDevices'
import {type TargetPageProps, useGoBackWhenAdded} from './useGoBackWhenAdded'

/** Screen for selecting the device that a shortcut opens. */
export function SiriFamilyDeviceList({navigation, route}: TargetPageProps) {
  const {shortcutType, shortcutName} = route.params
  const [familyId, setFamilyId] = useState(() => readApp().familyId)
  const {families, family, status, devices, hasMore, loadMore, retry} = useFamilyDevices(familyId)
  const [chosenDevice, setChosenDevice] = useState<ShortcutDevice>()
  useGoBackWhenAdded(navigation)

  const hasDevices = devices.length > 0

  function chooseFamily(newFamilyId: string) {
    setChosenDevice(undefined)
    setFamilyId(newFamilyId)
  }
  function addShortcut() {
    if (!family || !chosenDevice) return
    const shortcut = buildDeviceShortcut({type: shortcutType, name: shortcutName, family}, chosenDevice)
    addWidgetSiriShortcut(shortcut).catch(reportError)
  }
  function loadNextPage() {
    if (hasDevices && hasMore) void loadMore()
  }

  const confirmButton = {
    disabled: !family || !chosenDevice,
    elementId: 'siri_SiriFamilyListSave_533bbc',
    onPress: addShortcut,
  }
  return (
    <TitledList
      title={t('smart_scene_select_device')}
      tip={t('me_siri_shortcuts_go_to_device_tips')}
      loading={status === 'loading' && !hasDevices}
      confirm={hasDevices ? confirmButton : undefined}
      extendsToBottom
      role="radiogroup"
      data={devices}
      keyExtractor={({name, deviceId}) => `${name}-${deviceId}`}
      renderItem={({item, index}) => {
        const isLast = index === devices.length - 1
        return (
          <OptionCard isFirst={index === 0} isLast={isLast}>
            <SiriDeviceItem
              item={item}
              selected={item.deviceId === chosenDevice?.deviceId}
              contentDivider={!isLast}
              onPress={setChosenDevice}
            />
          </OptionCard>
        )
      }}
      refreshing={status === 'loading'}
      error={status === 'failed'}
      errorView={<NetworkErrorView errorMsg={t('loaded_failure_and_retry')} onRefresh={retry} style={styles.fill} />}
      emptyView={
        <EmptyView
          emptyImage={getVelariImageUri('emptyDevice')}
          content={t('me_siri_shortcuts_go_to_device_no_device')}
          style={styles.fill}
        />
      }
      onEndReachedThreshold={0.4}
      onEndReached={loadNextPage}
      ListFooterComponent={hasDevices ? <Footer status={status} hasMore={hasMore} onRetry={loadMore} /> : undefined}
    >
      <FamilyButton familyId={familyId} families={families} onChoose={chooseFamily} />
    </TitledList>
  )
}

interface FooterProps {
  status: 'loading' | 'ready' | 'failed'
  hasMore: boolean
  onRetry(): void
}

/** List footer that shows whether the next page is loading or has failed, and makes room for the confirm button. */
function Footer({status, hasMore, onRetry}: FooterProps) {
  const {colors} = usePluginTheme()
  return (
    <View style={[styles.footer, hasMore && styles.more]}>
      {status === 'loading' && <Spinner size={25} color={colors.c10} />}
      {status === 'failed' && (
        <Text size={13} color={colors.c10} onPress={onRetry}>
          {t('common_network_anomaly')}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: {flexGrow: 1},
  footer: {height: 110, alignItems: 'center'},
  more: {height: 155, paddingTop: 10},
})
