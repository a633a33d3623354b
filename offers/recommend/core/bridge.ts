import {createPostNative, toContainerParams} from '@app/runtime/bridge/hostBridge'
import {buildInfo} from './buildInfo'

export const postNative = createPostNative({version: buildInfo.version, moduleKey: buildInfo.name})

interface PluginPage {
  /** Key of the plug-in's module. */
  mk: string
  /** Name of the page. */
  mn: string
  ext: object
}

/** Opens a page of another plug-in. Its launch parameters are sent under both of their names. */
export function startModule({mk, mn, ext}: PluginPage) {
  const params = JSON.stringify(ext)
  return postNative('common/startModule', {mk, mn, ext: params, extendParam: params})
}

/** Bundle version to send when opening the host's "Mine" module. */
const MINE_BUNDLE_VERSION = '9.6.0.0'

interface MinePage {
  moduleName: string
  extendParam: object
}

/** Opens a page of the host app's "Mine" module. */
export const openMinePage = ({moduleName, extendParam}: MinePage) =>
  postNative('common/startModule', {
    moduleKey: 'Mine',
    moduleName,
    extendParam: JSON.stringify(extendParam),
    bundleVersion: MINE_BUNDLE_VERSION,
    statusBarStyle: '0',
  })

export const openWebContainer = (page: {url: string}) => postNative('common/webview', page)
export const exitRnContainer = (containerKey?: string) =>
  postNative('common/exitRnContainer', toContainerParams(containerKey))
/** Fetches the live view mode. `media` is "0" for standard and "1" for professional. */
export const getMediaModel = () => postNative<{media?: unknown} | undefined>('user/getCustomConfig')
export const loginout = () => postNative('common/logout')
