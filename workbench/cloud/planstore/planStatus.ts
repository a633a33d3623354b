import {DAY_MS, type Plan} from './types'

const EXPIRES_SOON_DAYS = 7

/** Returns the days until a plan ends, or its full length if it hasn't started. */
export const getDaysLeft = ({endsAt, serviceTime}: Plan): number =>
  endsAt ? Math.max(0, Math.ceil((endsAt - Date.now()) / DAY_MS)) : (serviceTime * 1000) / DAY_MS

/** Returns the status of a plan in responses about cameras. */
export function getPlanStatus(plan: Plan): 'waiting' | 'using' | 'soonExpired' | 'expired' {
  if (!plan.endsAt) return 'waiting'
  if (plan.endsAt < Date.now()) return 'expired'
  return !plan.renews && getDaysLeft(plan) < EXPIRES_SOON_DAYS ? 'soonExpired' : 'using'
}

/** Returns the status of a plan in lists of plans, where those that end soon count as in use. */
export function getListedPlanStatus(plan: Plan): 'waiting' | 'using' | 'expired' {
  const status = getPlanStatus(plan)
  return status === 'soonExpired' ? 'using' : status
}
