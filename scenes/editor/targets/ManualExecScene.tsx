import {t} from '@app/runtime/i18n/t'
import {isSameId} from '@app/runtime/parse/isSameId'
import {useState} from 'react'
import {OptionRow} from '../../common/page/OptionRow'
import {getSceneImage} from '../../common/scene/getSceneImage'
import {handBackAction} from '../../core/handBack'
import type {SceneScreenProps} from '../../core/routes'
import {SceneChoicePage} from './SceneChoicePage'
import {useSceneChoices} from './useSceneChoices'

/** Screen for choosing the manual scene that an action runs. */
export function ManualExecScene({navigation, route}: SceneScreenProps<'ManualExecScene'>) {
  const scenes = useSceneChoices(1)
  const [entityId, setEntityId] = useState(route.params?.sceneInfo?.entityId ?? '')
  const confirm = () => {
    // If the scene has been deleted in the meantime, the action keeps its stored name and image.
    const scene = scenes.data?.find(({id}) => isSameId(id, entityId))
    const nameAndImage = scene && {entityName: scene.name, icon: scene.picture ?? ''}
    void handBackAction(navigation, 'selectScene', {...nameAndImage, entityId, entityType: 'SCENE', properties: {}})
  }
  return (
    <SceneChoicePage
      title={t('smart_select_action_manual_scene_select_title')}
      tip={t('smart_select_action_manual_scene_explain')}
      scenes={scenes}
      confirm={{disabled: entityId === '', elementId: 'custom_manualExecSceneSave_23e13c', onPress: confirm}}
      renderScene={({id, name, picture}, isLast) => (
        <OptionRow
          key={id}
          item={{title: name, icon: getSceneImage(picture), value: id}}
          checked={isSameId(id, entityId)}
          contentDivider={!isLast}
          elementId="custom_manualExecScene_d9eac7"
          onPress={setEntityId}
        />
      )}
    />
  )
}
