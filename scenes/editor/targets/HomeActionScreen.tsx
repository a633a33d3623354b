import type {RouteProp} from '@react-navigation/native'
import {useState} from 'react'
import type {Option} from '../../common/OptionRow'
import {handBackAction} from '../../core/handBack'
import type {SceneNavigation} from '../../core/openScreen'
import type {Properties} from '../../core/types'
import {ActionValuePage} from './ActionValuePage'

export interface HomeActionProps {
  navigation: SceneNavigation
  /** `properties`: of the action that is changed. */
  route: RouteProp<Record<string, {properties?: Properties} | undefined>>
}

interface HomeActionScreenProps extends HomeActionProps {
  messageType: 'selectDNDMode' | 'selectFamilyMode'
  subject: Omit<Option<unknown>, 'value'>
  setting: string
  values: readonly string[]
  elementId: string
  saveElementId: string
}

/** An action that changes the home itself. */
export function HomeActionScreen({navigation, route, messageType, setting, ...page}: HomeActionScreenProps) {
  const [properties, setProperties] = useState<Properties>(route.params?.properties ?? {[setting]: ''})
  return (
    <ActionValuePage
      {...page}
      setting={setting}
      properties={properties}
      onChange={value => setProperties({[setting]: value})}
      onConfirm={() => void handBackAction(navigation, messageType, {entityType: 'USER', entityId: '', properties})}
    />
  )
}
