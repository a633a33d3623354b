import {sceneModuleConfig} from '../../core/config'

export const HomeTab = {Recommended: 0, MyScenes: 1} as const
export type HomeTab = (typeof HomeTab)[keyof typeof HomeTab]

/** An OEM app can do without the recommendations; then there are no tabs. */
export const showsRecommended = (): boolean =>
  sceneModuleConfig.isOEM !== 'true' || sceneModuleConfig.smart_scenes_recommended !== 'N'
