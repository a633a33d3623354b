import type {BridgeParams} from '@app/runtime/bridge/hostBridge'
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
  startModule(buildContainerParams(name, params, encodeScene)).catch(showOpenFailure)
}

/** Builds the parameters of the host call that opens a screen in a new container. */
function buildContainerParams(name: RouteName, params: object | undefined, encodeScene = false): BridgeParams {
  const screen = {mk: sceneModuleConfig.moduleKey, mn: name, statusBarStyle: '0'}
  if (!params || !encodeScene) return {...screen, ext: params}
  if (!isAndroid()) return {...screen, _un_decode_param: false, ext: params}
  // `_un_decode_param` keeps both the bridge and the receiving container from encoding or decoding the scene again.
  return {...screen, _un_decode_param: true, ext: {...withEncodedScene(params), _un_decode_param: true}}
}

function withEncodedScene(params: {selectedSceneInfo?: unknown}): object {
  const sceneJson = JSON.stringify(params.selectedSceneInfo)
  return {...params, selectedSceneInfo: encodeURIComponent(sceneJson)}
}
