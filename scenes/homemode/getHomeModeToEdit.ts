import {readApp} from '../core/appModel'
import type {ActionConfigParams, SceneScreenProps} from '../core/routes'
import type {Id} from '../core/types'

export interface HomeModeToEdit {
  familyId: string
  sceneName: string
  /** Undefined if a new home mode is being created. */
  sceneId?: Id
}

/**
 * Returns whether to create the home mode or which of its scenes to edit, as given in the route params or, on the first
 * screen of a container, in the launch parameters.
 */
export function getHomeModeToEdit({navigation, route}: SceneScreenProps<'ActionConfig'>): HomeModeToEdit {
  const app = readApp()
  const given: ActionConfigParams = navigation.canGoBack() ? {createType: 'create', ...route.params} : app
  const {familyId = app.familyId, createType, sceneId = '', sceneName = ''} = given
  return createType === 'create' ? {familyId, sceneName: ''} : {familyId, sceneName, sceneId}
}
