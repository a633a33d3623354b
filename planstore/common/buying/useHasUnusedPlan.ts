import {useStore} from '../../core/appModel'
import type {DeviceRef} from '../../core/types'
import {getPurchaseFacts} from './purchaseChecks'

/**
 * Whether one of the user's plans has room for the camera, or for any camera if none is given. Undefined until the first
 * check has finished.
 */
export const useHasUnusedPlan = (device?: Partial<DeviceRef>): boolean | undefined =>
  useStore(() => getPurchaseFacts(device).unused)
