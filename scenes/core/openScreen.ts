import {isAndroid} from '@app/runtime/phone/isAndroid'
import {openTarget} from '@app/runtime/screen/openTarget'
import {startModule} from './bridge'
import {sceneModuleConfig} from './config'
import {isSecondaryModule} from './isSecondaryModule'
import type {RouteName, Routes, SceneNavigation, SceneTarget} from './routes'
import {showOpenFailure} from './showOpenFailure'

interface Options {
  /** Whether to always open a new container. */
  container?: boolean
  /**
   * Whether to URL-encode `selectedSceneInfo` on Android, where special characters such as `&` would otherwise cut it
   * short.
   */
  encodeScene?: boolean
}

/** Opens a screen of this plug-in on the current stack if `isSecondaryModule` is true, or else in a new container. */
export function openScreen<Name extends RouteName>(
  navigation: Pick<SceneNavigation, 'push'>,
  name: Name,
  params?: Routes[Name],
  {container, encodeScene}: Options = {},
): void {
  if (!container && isSecondaryModule()) {
    openTarget<Routes>(navigation, {route: name, params} as SceneTarget)
    return
  }
  const isEncoded = Boolean(encodeScene) && isAndroid()
  startModule({
    mk: sceneModuleConfig.moduleKey,
    mn: name,
    statusBarStyle: '0',
    ...(encodeScene && {_un_decode_param: isEncoded}),
    ...(params && {ext: isEncoded ? withEncodedScene(params) : params}),
  }).catch(showOpenFailure)
}

function withEncodedScene(params: object): object {
  const {selectedSceneInfo} = params as {selectedSceneInfo?: unknown}
  return {...params, selectedSceneInfo: encodeURIComponent(JSON.stringify(selectedSceneInfo)), _un_decode_param: true}
}
