export const isCloudPlanActive = (status?: unknown): boolean => status === 'using' || status === 'soonExpired'

/**
 * Whether the status means that an AI insight plan is active. "soonExpired" doesn't count, because the camera can
 * already get a new plan.
 */
export const isAiInsightActive = (status?: unknown): boolean => status === 'using' || status === 'expiring'

/** Whether an AI insight plan ends soon, whatever the server calls that. */
export const isAiInsightEnding = (status?: unknown): boolean =>
  status === 'expiring' || status === 'soonExpire' || status === 'soonExpired'

/** Whether the server has confirmed that there is no active plan. False for an unknown status. */
export const hasNoPlan = (status?: unknown): boolean => status === 'notExist' || status === 'expired'
