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
import {isShortcutAdded, withFamilyName} from './mergeStates'
import {SiriHelperModal} from './SiriHelperModal'
import {type ShortcutRow, SiriShortcutItem} from './SiriShortcutItem'
import {shortcutRows} from './shortcutRecords'
import {useFamilies} from './useFamilies'
import {useShortcutGuide} from './useShortcutGuide'
import {useShortcuts} from './useShortcuts'

/** Screen that lists the predefined Siri shortcuts and links to those for manual scenes. */
export function SiriShortcutList({navigation}: {navigation: SceneNavigation}) {
  const {darkMode} = usePluginTheme()
  const width = useWindowDimensions().width - 50
  const guide = useShortcutGuide()
  const known = useShortcuts()
  // Shares the cached list of homes with `HomeScreen`.
  const {families} = useFamilies({cache: familyCache})

  function addOrEdit(row: ShortcutRow) {
    const {type: shortcutType, name: shortcutName} = row
    // If the shortcut already exists, the host opens it for editing.
    if (isShortcutAdded(row)) return addWidgetSiriShortcut(row).catch(reportError)
    navigation.push(shortcutType === 'openDevice' ? 'SiriFamilyDeviceList' : 'SiriFamilyList', {
      shortcutType,
      shortcutName,
    })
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
        {shortcutRows.map(({type, nameKey, image}) => (
          <SiriShortcutItem
            key={type}
            item={{
              ...withFamilyName(known[type] ?? {}, families),
              type,
              name: t(nameKey),
              icon: getRemoteSourceUri(image),
            }}
            callback={addOrEdit}
          />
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
