import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {useState} from 'react'
import {LoadedPage} from '../common/page/LoadedPage'
import {OptionCard} from '../common/page/OptionCard'
import {OptionRow} from '../common/page/OptionRow'
import {type Family, readApp} from '../core/appModel'
import {addWidgetSiriShortcut} from '../core/bridge'
import {buildFamilyShortcut} from './buildShortcut'
import {SharedIcon} from './SharedIcon'
import type {ShortcutType} from './shortcutRecords'
import {useFamilies} from './useFamilies'
import {type TargetPageProps, useGoBackWhenAdded} from './useGoBackWhenAdded'

const tips: Partial<Record<ShortcutType, string>> = {
  disturb: 'me_siri_shortcuts_enable_dnd_tips',
  palyAll: 'me_siri_shortcuts_play_all_devices_tips',
}

/** Screen for choosing the home that a Siri shortcut applies to. */
export function SiriFamilyList({navigation, route}: TargetPageProps) {
  const {shortcutType: type, shortcutName: name} = route.params
  const load = useFamilies({sendsUserId: true, familyId: readApp().familyId})
  const [family, setFamily] = useState<Family>()
  useGoBackWhenAdded(navigation)
  const tipKey = tips[type]

  function addShortcut() {
    if (!family) return
    addWidgetSiriShortcut(buildFamilyShortcut({type, name, family})).catch(reportError)
  }

  return (
    <LoadedPage
      title={t('home_details_all_devices_select_home')}
      tip={tipKey && t(tipKey)}
      load={load}
      hasRows={load.families.length > 0}
      placeholder={{emptyText: t('user_about_new_feature_no_content'), errorMsg: t('loaded_failure_and_retry')}}
      confirm={{disabled: !family, elementId: 'siri_SiriFamilyListSave_533bbc', onPress: addShortcut}}
    >
      <OptionCard role="radiogroup">
        {load.families.map(one => (
          <OptionRow
            key={one.familyId}
            item={{title: one.name, value: one}}
            checked={one.familyId === family?.familyId}
            markFirst
            contentDivider
            onPress={setFamily}
          >
            {one.role !== 'owner' && <SharedIcon />}
          </OptionRow>
        ))}
      </OptionCard>
    </LoadedPage>
  )
}
