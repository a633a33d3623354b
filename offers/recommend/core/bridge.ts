import {createPostNative, toContainerParams} from '@app/runtime/bridge/hostBridge'
import {answers, defineOperations, none} from '@app/runtime/bridge/operations'
import {isMainland} from '@app/runtime/edition/edition'
import {buildInfo} from './buildInfo'

export const postNative = createPostNative({version: buildInfo.version, moduleKey: buildInfo.name})

interface Module {
  mk: string
  mn: string
  ext: object
}

interface HostPage {
  moduleKey: string
  moduleName: string
  extendParam: object
}

export const {openWebContainer, startModule, exitRnContainer, loginout, getMediaModel, openHostPage} = defineOperations(
  postNative,
  isMainland,
  {
    openWebContainer: {path: 'common/webview', params: (page: {url: string}) => page},
    startModule: {
      path: 'common/startModule',
      params({ext, ...module}: Module) {
        const text = JSON.stringify(ext)
        return {...module, ext: text, extendParam: text}
      },
    },
    openHostPage: {
      path: 'common/startModule',
      params: ({extendParam, ...page}: HostPage) => ({
        ...page,
        extendParam: JSON.stringify(extendParam),
        bundleVersion: '9.6.0.0',
        statusBarStyle: '0',
      }),
    },
    exitRnContainer: {path: 'common/exitRnContainer', params: toContainerParams},
    /** Fetches the live view mode. `media` is "0" for standard and "1" for professional. */
    getMediaModel: {path: answers<{media?: unknown} | undefined>('user/getCustomConfig'), params: none},
    loginout: {path: 'common/logout', params: none},
  },
)
