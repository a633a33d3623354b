import {Image, LSwitch} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {StyleSheet, View} from 'react-native'
import {SettingRow} from '../../common/page/SettingRow'
import {getSceneImage} from '../../common/scene/getSceneImage'
import {EffectivePeriodRow} from '../../common/time/EffectivePeriodRow'
import type {SceneNavigation} from '../../core/routes'
import {ValidityScopeCard} from '../sheets/ValidityScopeCard'
import {hasSchedule} from './sceneDraft'
import type {Editor} from './useEditor'

interface EditorSettingsProps {
  editor: Editor
  navigation: SceneNavigation
}

/** Settings below the lists of conditions and actions. */
export function EditorSettings({editor, navigation}: EditorSettingsProps) {
  const {draft, dispatch, sheet, isFromAgent} = editor
  const {id, smartType, picture, showHomepage, conditionList, statusMatchType, statusConditionList, effectiveTime} =
    draft
  const hasTriggers = conditionList.length > 0
  const hasStatusConditions = statusConditionList.length > 0
  const isOwnAutomation = smartType === 'auto' && !isFromAgent
  const showsPeriod = isOwnAutomation && hasTriggers && !hasSchedule(draft)
  const showsScope = isOwnAutomation && (hasTriggers || hasStatusConditions)
  return (
    <View style={styles.cards}>
      {smartType === 'scene' && (
        <SettingRow name={t('smart_scene_main_show_in_home')}>
          <LSwitch
            value={showHomepage}
            aria-label={t('smart_scene_main_show_in_home')}
            elementId="custom_switch_showHomepage_5ab6eb"
            onPress={() => dispatch({type: 'changed', fields: {showHomepage: !showHomepage}})}
          />
        </SettingRow>
      )}
      {showsPeriod && (
        <EffectivePeriodRow
          effectiveTime={effectiveTime}
          onPress={() => navigation.push('EffectiveTime', {effectiveTime})}
        />
      )}
      {showsScope && (
        <ValidityScopeCard
          statusConditionList={statusConditionList}
          onPress={() => navigation.push('ValidityScope', {statusMatchType, statusConditionList})}
        />
      )}
      {id !== undefined && !isFromAgent && (
        <SettingRow
          name={t('smart_scene_icon')}
          elementId="custom_edit_sceneIcon_61f16f"
          rightIcon
          onPress={() => sheet.open({name: 'nameIcon', show: 'icon'})}
        >
          <Image source={getSceneImage(picture)} size={35} />
        </SettingRow>
      )}
    </View>
  )
}

const styles = StyleSheet.create({cards: {marginHorizontal: 12.5, marginTop: 25, gap: 12}})
