import type {HubRow} from '../../common/plans/hubRows'
import {usedCameras} from '../../core/devices'

interface ReminderFacts {
  tab: 'using' | 'waiting'
  /** Unused plans, as far as they have been fetched. */
  waiting: readonly Pick<HubRow, 'renewFlag' | 'bindDeviceNum' | 'virtualCamera'>[]
  /** Whether the server asks for a reminder of unused plans. */
  popRemind: boolean
}

/**
 * Returns which reminder to show for the first unused plan, if any: `renewing` if the plan renews, otherwise
 * `available`.
 */
export function dueReminder({tab, waiting, popRemind}: ReminderFacts): 'renewing' | 'available' | undefined {
  // A plan with a camera starts automatically when the camera's current plan ends.
  const first = waiting.find(plan => !usedCameras(plan))
  if (tab !== 'using' || !first) return undefined
  if (first.renewFlag) return 'renewing'
  return popRemind ? 'available' : undefined
}
