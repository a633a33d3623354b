const isOneOf =
  (...codes: unknown[]) =>
  (status?: unknown): boolean =>
    codes.includes(status)

/** A cloud plan is in use. */
export const vipActive = isOneOf('using', 'soonExpired')
/** The AI insight is in use. Its "soonExpired" does not count: that camera may buy. */
export const aiActive = isOneOf('using', 'expiring')
export const aiEnding = isOneOf('expiring', 'soonExpire', 'soonExpired')
/** Nothing is in use, and the server has said so. */
export const hasNoPlan = isOneOf('notExist', 'expired')
