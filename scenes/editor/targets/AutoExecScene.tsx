import {t} from '@app/runtime/i18n/t'
import {NextArrow} from '../../common/page/NextArrow'
import {OptionRow} from '../../common/page/OptionRow'
import {getSceneImage} from '../../common/scene/getSceneImage'
import type {SceneNavigation} from '../../core/routes'
import {SceneChoicePage} from './SceneChoicePage'
import {useSceneChoices} from './useSceneChoices'

/** Screen for choosing the automation that an action switches on or off. */
export function AutoExecScene({navigation}: {navigation: SceneNavigation}) {
  const automations = useSceneChoices('auto')
  return (
    <SceneChoicePage
      title={t('smart_select_action_auto_scene_select_title')}
      tip={t('smart_select_action_auto_scene_explain')}
      scenes={automations}
      renderScene={(scene, isLast) => (
        <OptionRow
          key={scene.id}
          item={{title: scene.name, icon: getSceneImage(scene.picture), value: scene}}
          contentDivider={!isLast}
          elementId="custom_autoExecScene_7007fd"
          onPress={sceneInfo => navigation.push('AutoExecSceneAction', {sceneInfo})}
        >
          <NextArrow />
        </OptionRow>
      )}
    />
  )
}
