import {createPostNative, toContainerParams} from '@app/runtime/bridge/hostBridge'
import {defineOperations, none} from '@app/runtime/bridge/operations'
import {isMainland} from '@app/runtime/edition/edition'
import {buildInfo} from './buildInfo'

export const postNative = createPostNative({version: buildInfo.version, moduleKey: buildInfo.name})

export const {openWebContainer, exitRnContainer, loginout} = defineOperations(postNative, isMainland, {
  openWebContainer: {path: 'common/pushWebviewContainer', params: (page: {url: string}) => page},
  exitRnContainer: {path: 'common/exitRnContainer', params: toContainerParams},
  loginout: {path: 'common/logout', mainland: 'common/loginout', params: none},
})
