/** Moves auto-renewing plans before all others, keeping the order within both groups. */
export const sortRenewingFirst = <P extends {renewFlag?: unknown}>(plans: readonly P[]): P[] => [
  ...plans.filter(({renewFlag}) => renewFlag),
  ...plans.filter(({renewFlag}) => !renewFlag),
]
