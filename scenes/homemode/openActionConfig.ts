import {readApp} from '../core/appModel'
import type {ActionConfigParams, SceneScreenProps} from '../core/routes'
import type {Id} from '../core/types'

export interface OpenedConfig {
  familyId: string
  sceneName: string
  /** Undefined if a new home mode is being created. */
  sceneId?: Id
}

/**
 * Returns what the screen was opened for: the route params, or the host's launch parameters if it's the first screen of
 * a container.
 */
export function openActionConfig({navigation, route}: SceneScreenProps<'ActionConfig'>): OpenedConfig {
  const app = readApp()
  const given: ActionConfigParams = navigation.canGoBack() ? {createType: 'create', ...route.params} : app
  const {familyId = app.familyId, createType, sceneId = '', sceneName = ''} = given
  return createType === 'create' ? {familyId, sceneName: ''} : {familyId, sceneName, sceneId}
}
