/** A model's `update` reducer: merges the given fields into the state. */
export const merge = <S extends object>(state: S, patch: Partial<S>): S => ({...state, ...patch})
