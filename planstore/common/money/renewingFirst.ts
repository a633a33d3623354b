/** Plans that renew by themselves, then all others, each in their order. */
export const renewingFirst = <P extends {renewFlag?: unknown}>(plans: readonly P[]): P[] => [
  ...plans.filter(({renewFlag}) => renewFlag),
  ...plans.filter(({renewFlag}) => !renewFlag),
]
