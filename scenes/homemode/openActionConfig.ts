import type {RouteProp} from '@react-navigation/native'
import {readApp} from '../core/appModel'
import type {SceneNavigation} from '../core/openScreen'
import type {Id} from '../core/types'

interface ActionConfigParams {
  familyId?: string
  /** "create" sets the home mode up; else one of its two scenes is changed. */
  createType?: string
  sceneId?: Id
  sceneName?: string
}

export interface ActionConfigProps {
  navigation: SceneNavigation
  route: RouteProp<Record<string, ActionConfigParams | undefined>>
}

export interface OpenedConfig {
  familyId: string
  sceneName: string
  /** Nothing when the home mode is new. */
  sceneId?: Id
}

/** What the page is opened for: the route says it, or, to the first page of a container, the host. */
export function openActionConfig({navigation, route}: ActionConfigProps): OpenedConfig {
  const app = readApp()
  const given: ActionConfigParams = navigation.canGoBack() ? {createType: 'create', ...route.params} : app
  const {familyId = app.familyId, createType, sceneId = '', sceneName = ''} = given
  return createType === 'create' ? {familyId, sceneName: ''} : {familyId, sceneName, sceneId}
}
