import {readApp} from '../core/appModel'
import type {SceneScreenProps} from '../core/routes'
import type {SmartType} from '../core/types'
import type {TemplateRef} from './buildRequest'

export type TemplateScreenProps = SceneScreenProps<'SceneSetting' | 'AutoDetailPage'>

export interface OpenedTemplate extends TemplateRef {
  /** Role of the user in the home. */
  role: string
}

const defaultTemplateTypes: Record<SmartType, number> = {scene: 3, auto: 8}

/**
 * Returns the template that the screen was opened for. Its type comes from the route params or, on the first screen of
 * a container, from the host.
 */
export function getOpenedTemplate(smartType: SmartType, {params}: TemplateScreenProps['route']): OpenedTemplate {
  const {familyId, role, recommendSceneType} = readApp()
  const type = Number(params?.recommendSceneType || recommendSceneType)
  return {smartType, familyId, role, recommendSceneType: type || defaultTemplateTypes[smartType]}
}
