import {handBackAction} from '../../core/handBack'
import type {SceneScreenProps} from '../../core/routes'
import {ActionValuePage, type ActionValuePageProps} from './ActionValuePage'

export type HomeActionProps = SceneScreenProps<'DNDMode' | 'FamilyMode'>

interface HomeActionScreenProps extends HomeActionProps, Omit<ActionValuePageProps, 'initialValue' | 'onConfirm'> {
  messageType: 'selectDNDMode' | 'selectFamilyMode'
}

/** Screen for an action that changes a setting of the home. */
export function HomeActionScreen({navigation, route, messageType, setting, ...page}: HomeActionScreenProps) {
  const confirm = (value: string | number) =>
    void handBackAction(navigation, messageType, {entityType: 'USER', entityId: '', properties: {[setting]: value}})
  return (
    <ActionValuePage
      {...page}
      setting={setting}
      initialValue={route.params?.properties?.[setting]}
      onConfirm={confirm}
    />
  )
}
