/** Tabs of the home screen, by the index that launch parameters and messages call `subIndex`. */
export const HomeTab = {Recommended: 0, MyScenes: 1} as const
export type HomeTab = (typeof HomeTab)[keyof typeof HomeTab]
