import {useState} from 'react'
import type {Option} from '../../common/page/OptionRow'
import {handBackAction} from '../../core/handBack'
import type {SceneScreenProps} from '../../core/routes'
import type {Properties} from '../../core/types'
import {ActionValuePage} from './ActionValuePage'

export type HomeActionProps = SceneScreenProps<'DNDMode' | 'FamilyMode'>

interface HomeActionScreenProps extends HomeActionProps {
  messageType: 'selectDNDMode' | 'selectFamilyMode'
  subject: Omit<Option<unknown>, 'value'>
  setting: string
  values: readonly string[]
  elementId: string
  saveElementId: string
}

/** Screen for an action that changes a setting of the home. */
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
