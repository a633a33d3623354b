import {t} from '@app/runtime/i18n/t'
import {sameId} from '@app/runtime/read/sameId'
import {useState} from 'react'
import {OptionRow} from '../../common/page/OptionRow'
import {scenePicture} from '../../common/scene/scenePicture'
import {handBackAction} from '../../core/handBack'
import type {SceneScreenProps} from '../../core/routes'
import {SceneChoicePage} from './SceneChoicePage'
import {useSceneChoices} from './useSceneChoices'

/** Screen for choosing the manual scene that an action runs. */
export function ManualExecScene({navigation, route}: SceneScreenProps<'ManualExecScene'>) {
  const scenes = useSceneChoices(1)
  const [entityId, setEntityId] = useState(route.params?.sceneInfo?.entityId ?? '')
  const confirm = () => {
    // If the scene has been deleted in the meantime, its action keeps its current name and image.
    const scene = scenes.data?.find(({id}) => sameId(id, entityId))
    const look = scene && {entityName: scene.name, icon: scene.picture ?? ''}
    void handBackAction(navigation, 'selectScene', {...look, entityId, entityType: 'SCENE', properties: {}})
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
          item={{title: name, icon: scenePicture(picture), value: id}}
          checked={sameId(id, entityId)}
          contentDivider={!isLast}
          elementId="custom_manualExecScene_d9eac7"
          onPress={setEntityId}
        />
      )}
    />
  )
}
