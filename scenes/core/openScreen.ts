import {reportError} from '@app/runtime/errors/reportError'
import {isAndroid} from '@app/runtime/isAndroid'
import type {NavigationProp, ParamListBase} from '@react-navigation/native'
import {startModule} from './bridge'
import {isSecondaryModule} from './isSecondaryModule'
import {sceneModuleConfig} from './sceneModuleConfig'

/** What a screen gets as `navigation`. */
export type SceneNavigation = NavigationProp<ParamListBase> & {push(name: string, params?: object): void}

interface Options {
  /** Always in a container of its own. */
  container?: boolean
  /** On Android, `selectedSceneInfo` travels as encoded text: an address would else cut it short. */
  encodeScene?: boolean
}

/** Opens a screen of this plug-in: on this stack, or, where scenes have containers of their own, in a new one. */
export function openScreen(
  navigation: Pick<SceneNavigation, 'push'>,
  name: string,
  params?: object,
  {container, encodeScene}: Options = {},
): void {
  if (!container && isSecondaryModule()) {
    navigation.push(name, params)
    return
  }
  const isEncoded = Boolean(encodeScene) && isAndroid()
  startModule({
    mk: sceneModuleConfig.moduleKey,
    mn: name,
    statusBarStyle: '0',
    ...(encodeScene && {_un_decode_param: isEncoded}),
    ...(params && {ext: isEncoded ? withEncodedScene(params) : params}),
  }).catch(reportError)
}

function withEncodedScene(params: object): object {
  const {selectedSceneInfo} = params as {selectedSceneInfo?: unknown}
  return {...params, selectedSceneInfo: encodeURIComponent(JSON.stringify(selectedSceneInfo)), _un_decode_param: true}
}
