const keys: Record<string, string> = {
  autoRenewal: 'service.autoPay',
  using: 'service.status.in',
  waiting: 'service.waiting',
}

/** The text that says how a plan stands; none for one that has ended. */
export const planStatusKey = (plan: {strategyType?: string; strategyStatus?: string}): string | undefined =>
  keys[plan.strategyType === 'autoRenewal' ? plan.strategyType : (plan.strategyStatus ?? '')]
