import {defineOperations} from '@app/runtime/bridge/operations'
import {isMainland} from '@app/runtime/edition/edition'
import {sharedOperations} from '../../shared/unusedOperations'
import {postNative} from './bridge'
import {methodWithoutAppleFlags} from './request'

interface View {
  moduleKey: string
  moduleName: string
  extendParam?: object
}

/** Host operations that no offer view uses yet. */
export const unusedOperations = defineOperations(postNative, isMainland, {
  ...sharedOperations,
  /** Opens a view on top of the current page of the host app. */
  openRNView: {
    path: 'common/showRNPopView',
    params: ({extendParam, ...view}: View) => ({...view, extendParam: JSON.stringify(extendParam)}),
  },
  RNNotice: 'rn/notice',
  toast: {path: 'common/showToast', params: (message: string) => ({message, duration: 3})},
})

/** Server method that no offer view uses yet. */
export const FreeStrategySet = methodWithoutAppleFlags<object>('charge.info.FreeStrategySet')
