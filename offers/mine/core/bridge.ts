import {createPostNative, toContainerParams} from '@app/runtime/bridge/hostBridge'
import {isMainland} from '@app/runtime/edition/edition'
import {buildInfo} from './buildInfo'

export const postNative = createPostNative({version: buildInfo.version, moduleKey: buildInfo.name})

export const openWebContainer = (page: {url: string}) => postNative('common/pushWebviewContainer', page)
export const exitRnContainer = (containerKey?: string) =>
  postNative('common/exitRnContainer', toContainerParams(containerKey))
export const loginout = () => postNative(isMainland() ? 'common/loginout' : 'common/logout')
