import type {MyPlan} from '../../common/plans/parseMyPlans'
import {countUsedSlots} from '../../core/devices'

interface ReminderFacts {
  tab: 'using' | 'waiting'
  /** Unused plans fetched so far. */
  waiting: readonly Pick<MyPlan, 'renewFlag' | 'bindDeviceNum' | 'virtualCamera'>[]
  /** Whether reminders are on for unused plans that don't renew. */
  popRemind: boolean
}

/**
 * Returns which reminder to show for the first unused plan, if any: `renewing` if the plan renews, otherwise
 * `available`.
 */
export function getDueReminder({tab, waiting, popRemind}: ReminderFacts): 'renewing' | 'available' | undefined {
  // Skip plans that already have a camera, because they start automatically when its current plan ends.
  const first = waiting.find(plan => !countUsedSlots(plan))
  if (tab !== 'using' || !first) return undefined
  if (first.renewFlag) return 'renewing'
  return popRemind ? 'available' : undefined
}
