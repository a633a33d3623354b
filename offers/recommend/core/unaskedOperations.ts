import {defineOperations} from '@app/runtime/bridge/operations'
import {isMainland} from '@app/runtime/edition/edition'
import {sharedOperations} from '../../shared/unaskedOperations'
import {postNative} from './bridge'
import {plainMethod} from './request'

interface View {
  moduleKey: string
  moduleName: string
  extendParam?: object
}

/** Operations of the host that no view of the offers asks for yet. */
export const unaskedOperations = defineOperations(postNative, isMainland, {
  ...sharedOperations,
  /** Lays a view over the page. */
  openRNView: {
    path: 'common/showRNPopView',
    params: ({extendParam, ...view}: View) => ({...view, extendParam: JSON.stringify(extendParam)}),
  },
  RNNotice: 'rn/notice',
  toast: {path: 'common/showToast', params: (message: string) => ({message, duration: 3})},
})

/** A method of the server that none of them asks either. */
export const FreeStrategySet = plainMethod<object>('charge.info.FreeStrategySet')
