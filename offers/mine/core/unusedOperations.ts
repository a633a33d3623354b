import {defineOperations} from '@app/runtime/bridge/operations'
import {isMainland} from '@app/runtime/edition/edition'
import {sharedOperations} from '../../shared/unusedOperations'
import {postNative} from './bridge'

/** Operations of the host that My services doesn't use yet. */
export const unusedOperations = defineOperations(postNative, isMainland, {
  ...sharedOperations,
  startModule: 'common/startModule',
  getCustomConfig: 'user/getCustomConfig',
})
