import {t} from '@app/runtime/i18n/t'
import {isSameId} from '@app/runtime/parse/isSameId'
import {useState} from 'react'
import {OptionRow} from '../../common/page/OptionRow'
import {getSceneImage} from '../../common/scene/getSceneImage'
import {handBackAction} from '../../core/handBack'
import type {SceneScreenProps} from '../../core/routes'
import type {Id} from '../../core/types'
import {SceneChoicePage} from './SceneChoicePage'
import {useSceneChoices} from './useSceneChoices'

/** Screen for choosing the manual scene that an action runs. */
export function ManualExecScene({navigation, route}: SceneScreenProps<'ManualExecScene'>) {
  const scenes = useSceneChoices('scene')
  const [selectedId, setSelectedId] = useState(route.params?.sceneInfo?.entityId ?? '')
  const isSelected = (id: Id) => isSameId(id, selectedId)

  function confirm() {
    // If the scene has been deleted in the meantime, the action keeps its stored name and image.
    const scene = scenes.data?.find(({id}) => isSelected(id))
    const nameAndImage = scene && {entityName: scene.name, icon: scene.picture ?? ''}
    const action = {...nameAndImage, entityId: selectedId, entityType: 'SCENE', properties: {}} as const
    void handBackAction(navigation, 'selectScene', action)
  }
  return (
    <SceneChoicePage
      title={t('smart_select_action_manual_scene_select_title')}
      tip={t('smart_select_action_manual_scene_explain')}
      scenes={scenes}
      confirm={{disabled: selectedId === '', elementId: 'custom_manualExecSceneSave_23e13c', onPress: confirm}}
      renderScene={({id, name, picture}, isLast) => (
        <OptionRow
          key={id}
          item={{title: name, icon: getSceneImage(picture), value: id}}
          checked={isSelected(id)}
          contentDivider={!isLast}
          elementId="custom_manualExecScene_d9eac7"
          onPress={setSelectedId}
        />
      )}
    />
  )
}
