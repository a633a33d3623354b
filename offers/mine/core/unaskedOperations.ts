import {defineOperations} from '@app/runtime/bridge/operations'
import {isMainland} from '@app/runtime/edition/edition'
import {sharedOperations} from '../../shared/unaskedOperations'
import {postNative} from './bridge'

/** Operations of the host that My services doesn't use yet. */
export const unaskedOperations = defineOperations(postNative, isMainland, {
  ...sharedOperations,
  startModule: 'common/startModule',
  getCustomConfig: 'user/getCustomConfig',
})
