import {getSceneImage} from '../../common/scene/getSceneImage'
import {handBackAction} from '../../core/handBack'
import type {SceneScreenProps} from '../../core/routes'
import {ActionValuePage} from './ActionValuePage'

/** Screen for choosing whether an action switches an automation on or off. */
export function AutoExecSceneAction({navigation, route}: SceneScreenProps<'AutoExecSceneAction'>) {
  const {sceneInfo, properties} = route.params
  const {id, name = '', picture = ''} = sceneInfo
  return (
    <ActionValuePage
      subject={{title: name, icon: getSceneImage(picture)}}
      setting="automationEnable"
      values={['1', '0']}
      initialValue={properties?.automationEnable}
      elementId="custom_autoExecSceneAction_599f86"
      saveElementId="custom_autoExecSceneActionSave_904eb7"
      onConfirm={automationEnable =>
        void handBackAction(navigation, 'selectAutomation', {
          icon: picture,
          entityId: id,
          entityName: name,
          entityType: 'AUTO',
          properties: {...properties, automationEnable},
        })
      }
    />
  )
}
