const statusKeys: Record<string, string> = {
  using: 'service.status.in',
  waiting: 'service.waiting',
}

interface PlanStatus {
  strategyType?: string
  strategyStatus?: string
}

/** Returns the translation key for a plan's status, or undefined if there is none, such as for an expired plan. */
export function planStatusKey({strategyType, strategyStatus = ''}: PlanStatus): string | undefined {
  if (strategyType === 'autoRenewal') return 'service.autoPay'
  return statusKeys[strategyStatus]
}
