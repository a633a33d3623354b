/** Names an action's setting in `actionMap`. The value "{}" stands for none. */
export const actionCode = (key: string, value: unknown): string => (value === '{}' ? key : `${key}_${value}`)
