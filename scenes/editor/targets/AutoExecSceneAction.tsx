import type {RouteProp} from '@react-navigation/native'
import {useState} from 'react'
import {scenePicture} from '../../common/scenePicture'
import {handBackAction} from '../../core/handBack'
import type {SceneNavigation} from '../../core/openScreen'
import type {Id, Properties} from '../../core/types'
import {ActionValuePage} from './ActionValuePage'

interface AutoExecSceneActionProps {
  navigation: SceneNavigation
  /** `properties`: of the action that is changed. */
  route: RouteProp<Record<string, {sceneInfo: {id: Id; name?: string; picture?: string}; properties?: Properties}>>
}

/** An action that switches an automation on or off. */
export function AutoExecSceneAction({navigation, route}: AutoExecSceneActionProps) {
  const {sceneInfo, properties: given = {}} = route.params
  const {id, name = '', picture = ''} = sceneInfo
  const [properties, setProperties] = useState(given)
  return (
    <ActionValuePage
      subject={{title: name, icon: scenePicture(picture)}}
      setting="automationEnable"
      values={['1', '0']}
      properties={properties}
      elementId="custom_autoExecSceneAction_599f86"
      saveElementId="custom_autoExecSceneActionSave_904eb7"
      onChange={automationEnable => setProperties({...properties, automationEnable})}
      onConfirm={() =>
        void handBackAction(navigation, 'selectAutomation', {
          icon: picture,
          entityId: id,
          entityName: name,
          entityType: 'AUTO',
          properties,
        })
      }
    />
  )
}
