const createStatusCheck =
  (...codes: unknown[]) =>
  (status?: unknown): boolean =>
    codes.includes(status)

export const isCloudPlanActive = createStatusCheck('using', 'soonExpired')
/**
 * Whether the status means that an AI insight plan is active. "soonExpired" doesn't count, because the camera can
 * already get a new plan.
 */
export const isAiInsightActive = createStatusCheck('using', 'expiring')
export const isAiInsightEnding = createStatusCheck('expiring', 'soonExpire', 'soonExpired')
/** Whether the server has confirmed that there is no active plan. False for an unknown status. */
export const hasNoPlan = createStatusCheck('notExist', 'expired')
