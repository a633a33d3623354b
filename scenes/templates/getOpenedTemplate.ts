import {readApp} from '../core/appModel'
import type {SceneScreenProps} from '../core/routes'
import type {SmartType} from '../core/types'
import type {TemplateRef} from './templateRules'
import {TemplateType} from './templateTypes'

export type TemplateScreenProps = SceneScreenProps<'SceneSetting' | 'AutoDetailPage'>

export interface OpenedTemplate extends TemplateRef {
  /** Role of the user in the home. */
  role: string
}

const defaultTemplateTypes: Record<SmartType, number> = {
  scene: TemplateType.TurnOffLights,
  auto: TemplateType.ArriveHome,
}

/**
 * Returns the template that the screen was opened for. Its type comes from the route params or, on the first screen of
 * a container, from the host.
 */
export function getOpenedTemplate(smartType: SmartType, {params}: TemplateScreenProps['route']): OpenedTemplate {
  const {familyId, role, recommendSceneType} = readApp()
  const requestedType = Number(params?.recommendSceneType || recommendSceneType)
  return {smartType, familyId, role, recommendSceneType: requestedType || defaultTemplateTypes[smartType]}
}
