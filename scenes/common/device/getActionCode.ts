/** Returns the key of an action's setting in `actionMap`. An empty value, '{}' or '', isn't part of the key. */
export const getActionCode = (key: string, value: unknown): string =>
  value === '{}' || value === '' ? key : `${key}_${value}`
