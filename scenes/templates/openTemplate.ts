import {readApp} from '../core/appModel'
import type {SceneScreenProps} from '../core/routes'
import type {SmartType} from '../core/types'
import type {Template} from './buildRequest'

export type TemplateScreenProps = SceneScreenProps<'SceneSetting' | 'AutoDetailPage'>

export interface OpenedTemplate extends Template {
  /** The user's in the family. */
  role: string
}

const usual: Record<SmartType, number> = {scene: 3, auto: 8}

/** What a page is opened for: the route says it, or, to the first page of a container, the host. */
export function openTemplate(smartType: SmartType, {params}: TemplateScreenProps['route']): OpenedTemplate {
  const {familyId, role, recommendSceneType} = readApp()
  const type = Number(params?.recommendSceneType || recommendSceneType)
  return {smartType, familyId, role, recommendSceneType: type || usual[smartType]}
}
