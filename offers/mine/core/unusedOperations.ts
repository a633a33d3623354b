import type {BridgeParams} from '@app/runtime/bridge/hostBridge'
import {createUnusedOperations} from '../../shared/unusedOperations'
import {postNative} from './bridge'

/** Operations of the host that My services doesn't use yet. */
export const unusedOperations = {
  ...createUnusedOperations(postNative),
  startModule: (page?: BridgeParams) => postNative('common/startModule', page),
  getCustomConfig: (params?: BridgeParams) => postNative('user/getCustomConfig', params),
}
