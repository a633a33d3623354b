/** Names an action's setting in `actionMap`. An empty value stands for none, however it is written. */
export const actionCode = (key: string, value: unknown): string =>
  value === '{}' || value === '' ? key : `${key}_${value}`
