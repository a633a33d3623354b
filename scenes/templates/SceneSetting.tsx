import {LSwitch} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'
import {StyleSheet} from 'react-native'
import {SettingRow} from '../common/page/SettingRow'
import {ActionCards} from './ActionCards'
import type {TemplateScreenProps} from './getOpenedTemplate'
import {TemplatePage} from './TemplatePage'
import {useTemplate} from './useTemplate'

/** Screen for setting up a recommended manual scene. */
export function SceneSetting({route}: TemplateScreenProps) {
  const editor = useTemplate('scene', route)
  const {draft, dispatch} = editor
  const {showHomePage} = draft
  return (
    <TemplatePage route={route} editor={editor}>
      <ActionCards editor={editor} />
      {draft.actions.length > 0 && (
        <SettingRow name={t('smart_scene_main_show_in_home')} style={styles.row} titleStyle={styles.name}>
          <LSwitch
            value={showHomePage}
            aria-label={t('smart_scene_main_show_in_home')}
            onPress={() => dispatch({type: 'set', settings: {showHomePage: !showHomePage}})}
          />
        </SettingRow>
      )}
    </TemplatePage>
  )
}

const styles = StyleSheet.create({row: {marginHorizontal: 12.5}, name: {fontWeight: 'normal'}})
