import {Image} from '@app/kits/scene/appKit'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {StyleSheet, useWindowDimensions} from 'react-native'
import {OptionCard} from '../common/page/OptionCard'
import {SettingRow} from '../common/page/SettingRow'
import {TitledPage} from '../common/page/TitledPage'
import {addWidgetSiriShortcut} from '../core/bridge'
import {familyCache} from '../core/familyCache'
import {getRemoteSourceUri} from '../core/images'
import type {SceneNavigation} from '../core/routes'
import {SiriHelperModal} from './SiriHelperModal'
import {type ShortcutRow, SiriShortcutItem} from './SiriShortcutItem'
import {shortcutRows} from './shortcutRecords'
import {isShortcutAdded, withFamilyName} from './shortcutStates'
import {useFamilies} from './useFamilies'
import {useShortcutGuide} from './useShortcutGuide'
import {useShortcuts} from './useShortcuts'

/** Screen that lists the predefined Siri shortcuts and links to those for manual scenes. */
export function SiriShortcutList({navigation}: {navigation: SceneNavigation}) {
  const {darkMode} = usePluginTheme()
  const width = useWindowDimensions().width - 50
  const guide = useShortcutGuide()
  const shortcuts = useShortcuts()
  // Shares the cached list of homes with `HomeScreen`.
  const {families} = useFamilies({cache: familyCache})

  const rows = shortcutRows.map(({type, nameKey, image}): ShortcutRow => {
    const shortcut = withFamilyName(shortcuts[type] ?? {}, families)
    return {...shortcut, type, name: t(nameKey), icon: getRemoteSourceUri(image)}
  })

  function addOrEdit(row: ShortcutRow) {
    if (isShortcutAdded(row)) {
      // The host opens an existing shortcut for editing.
      addWidgetSiriShortcut(row).catch(reportError)
      return
    }
    const params = {shortcutType: row.type, shortcutName: row.name}
    if (row.type === 'openDevice') navigation.push('SiriFamilyDeviceList', params)
    else navigation.push('SiriFamilyList', params)
  }
  return (
    <TitledPage
      title={t('smart_scenes_manual_add_to_siri')}
      tip={t('me_siri_shortcuts_tips')}
      headerProps={{
        right: (
          <Image
            source={getRemoteSourceUri(darkMode ? 'common_nav_doubt_dark' : 'common_nav_doubt')}
            size={32}
            aria-label={t('me_siri_shortcuts')}
            onPress={guide.open}
          />
        ),
      }}
    >
      <Image
        source={getRemoteSourceUri('me_work_with_siri_guide_pic')}
        style={[styles.image, {width, height: (123 / 327) * width}]}
      />
      <OptionCard>
        {rows.map(row => (
          <SiriShortcutItem key={row.type} item={row} callback={addOrEdit} />
        ))}
      </OptionCard>
      <SettingRow
        name={t('me_work_with_siri_add_manual_scenes')}
        icon={getRemoteSourceUri('smart_mode_click')}
        elementId="siriShortcutList_custom_footerView_f05dsa"
        rightIcon
        onPress={() => navigation.push('SiriFamilySceneList')}
        style={styles.scenes}
      />
      <SiriHelperModal visible={guide.isOpen} onClose={guide.close} />
    </TitledPage>
  )
}

const styles = StyleSheet.create({
  image: {alignSelf: 'center', marginBottom: 16, borderRadius: 15},
  scenes: {marginTop: 12, marginHorizontal: 12.5},
})
