import type {BridgeParams} from '@app/runtime/bridge/hostBridge'
import {createUnusedOperations} from '../../shared/unusedOperations'
import {postNative} from './bridge'
import {createPlainMethod} from './request'

interface View {
  moduleKey: string
  moduleName: string
  extendParam?: object
}

/** Host operations that no offer view uses yet. */
export const unusedOperations = {
  ...createUnusedOperations(postNative),
  /** Opens a view on top of the current page of the host app. */
  openRNView: ({extendParam, ...view}: View) =>
    postNative('common/showRNPopView', {...view, extendParam: JSON.stringify(extendParam)}),
  RNNotice: (notice?: BridgeParams) => postNative('rn/notice', notice),
  toast: (message: string) => postNative('common/showToast', {message, duration: 3}),
}

/** Server method that no offer view uses yet. */
export const FreeStrategySet = createPlainMethod<object>('charge.info.FreeStrategySet')
