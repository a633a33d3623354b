import {Text} from '@app/kits/scene/appKit'
import {EmptyView} from '@app/kits/scene/EmptyView'
import {NetworkErrorView} from '@app/kits/scene/NetworkErrorView'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {isSameId} from '@app/runtime/parse/isSameId'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Spinner} from '@app/ui/Spinner'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {OptionCard} from '../common/page/OptionCard'
import {TitledList} from '../common/page/TitledPage'
import {readApp} from '../core/appModel'
import {addWidgetSiriShortcut} from '../core/bridge'
import {getVelariImageUri} from '../core/images'
import {FamilyButton} from './FamilyButton'
import {SiriDeviceItem} from './SiriDeviceItem'
import {buildDeviceShortcut, type ShortcutDevice} from './shortcutRecords'
import {useFamilies} from './useFamilies'
import {type TargetPageProps, useGoBackWhenAdded} from './useGoBackWhenAdded'
import {usePagedDevices} from './usePagedDevices'

/** Screen for selecting the device that a shortcut opens. */
export function SiriFamilyDeviceList({navigation, route}: TargetPageProps) {
  const {shortcutType: type, shortcutName: name} = route.params
  const [familyId, setFamilyId] = useState(() => readApp().familyId)
  const {families, status: familyStatus, reload} = useFamilies({sendsUserId: true, familyId: readApp().familyId})
  const pages = usePagedDevices(familyId)
  const [chosen, setChosen] = useState<ShortcutDevice>()
  useGoBackWhenAdded(navigation)

  const family = families.find(one => isSameId(one.familyId, familyId))
  // Wait for the name of the home before showing the devices, as the shortcut includes it.
  const isFamilyMissing = familyStatus !== 'ready' && !family
  const status = isFamilyMissing ? familyStatus : pages.status
  const devices = isFamilyMissing ? [] : pages.devices
  const confirm = () => {
    if (family && chosen)
      addWidgetSiriShortcut({...buildDeviceShortcut({type, name, family}, chosen)}).catch(reportError)
  }
  const chooseFamily = (familyId: string) => {
    setChosen(undefined)
    setFamilyId(familyId)
  }
  const refresh = () => {
    if (familyStatus === 'failed') void reload()
    if (pages.status === 'failed') void pages.loadMore()
  }
  return (
    <TitledList
      title={t('smart_scene_select_device')}
      tip={t('me_siri_shortcuts_go_to_device_tips')}
      loading={status === 'loading' && devices.length === 0}
      confirm={
        devices.length > 0
          ? {disabled: !family || !chosen, elementId: 'siri_SiriFamilyListSave_533bbc', onPress: confirm}
          : undefined
      }
      extendsToBottom
      role="radiogroup"
      data={devices}
      keyExtractor={({name, deviceId}) => `${name}-${deviceId}`}
      renderItem={({item, index}) => (
        <OptionCard isFirst={index === 0} isLast={index === devices.length - 1}>
          <SiriDeviceItem
            item={item}
            selected={item.deviceId === chosen?.deviceId}
            contentDivider={index < devices.length - 1}
            onPress={setChosen}
          />
        </OptionCard>
      )}
      refreshing={status === 'loading'}
      error={status === 'failed'}
      errorView={<NetworkErrorView errorMsg={t('loaded_failure_and_retry')} onRefresh={refresh} style={styles.fill} />}
      emptyView={
        <EmptyView
          emptyImage={getVelariImageUri('emptyDevice')}
          content={t('me_siri_shortcuts_go_to_device_no_device')}
          style={styles.fill}
        />
      }
      onEndReachedThreshold={0.4}
      onEndReached={() => devices.length > 0 && pages.hasMore && void pages.loadMore()}
      ListFooterComponent={
        devices.length > 0 ? <Footer status={status} hasMore={pages.hasMore} onRetry={pages.loadMore} /> : undefined
      }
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
