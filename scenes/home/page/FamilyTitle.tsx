import {Icon, Text, TouchableView} from '@app/kits/scene/appKit'
import {isMainland} from '@app/runtime/edition/edition'
import {isSameId} from '@app/runtime/parse/isSameId'
import {ifAndroid} from '@app/runtime/phone/isAndroid'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet} from 'react-native'
import {useApp} from '../../core/appModel'
import {useIsSecondaryModule} from '../../core/isSecondaryModule'
import {formatFamilyName, useHasHome} from '../../core/screenFamily'
import {SharedHomeIcon} from './SharedHomeIcon'

interface FamilyTitleProps {
  /** Whether the header shows a back arrow before the name. */
  hasBack: boolean
  /** Whether the list of homes is open. */
  isOpen: boolean
  onOpen(): void
}

/** Name of the current home. A tap opens the list of homes, unless that has nothing to offer. */
export function FamilyTitle({hasBack, isOpen, onOpen}: FamilyTitleProps) {
  const {colors} = usePluginTheme()
  const hasHome = useHasHome()
  const familyName = useApp(app => app.familyName)
  const isShared = useApp(app => app.role) !== 'owner'
  // If the current home has been deleted, even a single remaining home is a choice.
  const hasOther = useApp(app => app.familyList.some(({familyId}) => !isSameId(familyId, app.familyId)))
  // As a tab of the host app, the plug-in also has a button for managing homes in that list.
  const canManage = !useIsSecondaryModule()
  const canOpen = hasHome && (hasOther || canManage)
  return (
    <TouchableView
      elementId="home_clickFamilyManager_1001"
      aria-expanded={isOpen}
      throttle={false}
      disabled={!canOpen}
      onPress={onOpen}
      style={[styles.block, !hasBack && styles.first]}
    >
      <Text size={20} numberOfLines={1} style={styles.name}>
        {formatFamilyName(hasHome ? familyName : '')}
      </Text>
      {isShared && !isMainland() && <SharedHomeIcon />}
      {canOpen && (
        <Icon name={isOpen ? 'common_homeicon_unflod' : 'common_homeicon_flod'} size={20} color={colors.c41} />
      )}
    </TouchableView>
  )
}

const styles = StyleSheet.create({
  block: {flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 4, height: '100%'},
  first: {marginStart: 24},
  name: {flexShrink: 1, fontWeight: ifAndroid('bold', '500')},
})
