const isOneOf =
  (...codes: unknown[]) =>
  (status?: unknown): boolean =>
    codes.includes(status)

/** Whether the status means that a cloud plan is active. */
export const vipActive = isOneOf('using', 'soonExpired')
/**
 * Whether the status means that an AI insight plan is active. "soonExpired" doesn't count, because the camera can
 * already get a new plan.
 */
export const aiActive = isOneOf('using', 'expiring')
export const aiEnding = isOneOf('expiring', 'soonExpire', 'soonExpired')
/** Whether the server has confirmed that there is no active plan. False for an unknown status. */
export const hasNoPlan = isOneOf('notExist', 'expired')
