const keys: Record<string, string> = {
  autoRenewal: 'service.autoPay',
  using: 'service.status.in',
  waiting: 'service.waiting',
}

/** Returns the translation key for a plan's status, or undefined if there is none, such as for an expired plan. */
export const planStatusKey = (plan: {strategyType?: string; strategyStatus?: string}): string | undefined =>
  keys[plan.strategyType === 'autoRenewal' ? plan.strategyType : (plan.strategyStatus ?? '')]
