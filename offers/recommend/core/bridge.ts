import {createPostNative, toContainerParams} from '@app/runtime/bridge/hostBridge'
import {buildInfo} from './buildInfo'

export const postNative = createPostNative({version: buildInfo.version, moduleKey: buildInfo.name})

interface Module {
  mk: string
  mn: string
  ext: object
}

export function startModule({ext, ...module}: Module) {
  const params = JSON.stringify(ext)
  return postNative('common/startModule', {...module, ext: params, extendParam: params})
}

interface HostPage {
  moduleKey: string
  moduleName: string
  extendParam: object
}

export const openHostPage = ({extendParam, ...page}: HostPage) =>
  postNative('common/startModule', {
    ...page,
    extendParam: JSON.stringify(extendParam),
    bundleVersion: '9.6.0.0',
    statusBarStyle: '0',
  })

export const openWebContainer = (page: {url: string}) => postNative('common/webview', page)
export const exitRnContainer = (containerKey?: string) =>
  postNative('common/exitRnContainer', toContainerParams(containerKey))
/** Fetches the live view mode. `media` is "0" for standard and "1" for professional. */
export const getMediaModel = () => postNative<{media?: unknown} | undefined>('user/getCustomConfig')
export const loginout = () => postNative('common/logout')
