/** The reducer `update` of a model: lays fields over the old ones. */
export const merge = <S extends object>(state: S, patch: Partial<S>): S => ({...state, ...patch})
