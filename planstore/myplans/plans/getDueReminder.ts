import type {MyPlan} from '../../common/plans/parseMyPlans'
import {countUsedSlots} from '../../core/devices'
import type {PlanTab} from './fetchMyPlansPage'

export interface ReminderFacts {
  tab: PlanTab
  /** Unused plans fetched so far. */
  waiting: readonly Pick<MyPlan, 'renewFlag' | 'bindDeviceNum' | 'virtualCamera'>[]
  /** Whether reminders are on for unused plans that don't renew. */
  popRemind: boolean
}

/** Reminder of an unused plan: `renewing` if the plan already renews, otherwise `available`. */
export type ReminderKind = 'renewing' | 'available'

/** Returns which reminder to show for the first unused plan, if any. */
export function getDueReminder({tab, waiting, popRemind}: ReminderFacts): ReminderKind | undefined {
  // The user already sees the unused plans.
  if (tab === 'waiting') return undefined
  // Skip plans that already have a camera, because they start automatically when its current plan ends.
  const firstUnusedPlan = waiting.find(plan => countUsedSlots(plan) === 0)
  if (!firstUnusedPlan) return undefined
  if (firstUnusedPlan.renewFlag) return 'renewing'
  return popRemind ? 'available' : undefined
}
