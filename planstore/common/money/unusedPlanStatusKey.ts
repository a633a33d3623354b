const statusKeys: Record<string, string> = {
  autoRenewal: 'service.autoPay',
  using: 'service.status.in',
  waiting: 'service.waiting',
}

/** For a plan that renews, "autoRenewal" may be in either field. */
interface PlanStatus {
  strategyType?: string
  strategyStatus?: string
}

/** Returns the translation key for a plan's status, or undefined if there is none, such as for an expired plan. */
export function planStatusKey({strategyType, strategyStatus = ''}: PlanStatus): string | undefined {
  if (strategyType === 'autoRenewal') return statusKeys.autoRenewal
  return statusKeys[strategyStatus]
}
