const keys: Record<string, string> = {
  autoRenewal: 'service.autoPay',
  using: 'service.status.in',
  waiting: 'service.waiting',
}

/** Returns the translation key for the status of a plan, or undefined if the plan has expired. */
export const planStatusKey = (plan: {strategyType?: string; strategyStatus?: string}): string | undefined =>
  keys[plan.strategyType === 'autoRenewal' ? plan.strategyType : (plan.strategyStatus ?? '')]
