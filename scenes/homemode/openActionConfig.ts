import {readApp} from '../core/appModel'
import type {ActionConfigParams, SceneScreenProps} from '../core/routes'
import type {Id} from '../core/types'

export interface OpenedConfig {
  familyId: string
  sceneName: string
  /** Nothing when the home mode is new. */
  sceneId?: Id
}

/** What the page is opened for: the route says it, or, to the first page of a container, the host. */
export function openActionConfig({navigation, route}: SceneScreenProps<'ActionConfig'>): OpenedConfig {
  const app = readApp()
  const given: ActionConfigParams = navigation.canGoBack() ? {createType: 'create', ...route.params} : app
  const {familyId = app.familyId, createType, sceneId = '', sceneName = ''} = given
  return createType === 'create' ? {familyId, sceneName: ''} : {familyId, sceneName, sceneId}
}
