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
  const isFirstScreen = !navigation.canGoBack()
  const params: ActionConfigParams = isFirstScreen ? app : {createType: 'create', ...route.params}
  const {familyId = app.familyId, createType, sceneId = '', sceneName = ''} = params
  if (createType === 'create') return {familyId, sceneName: ''}
  return {familyId, sceneName, sceneId}
}
