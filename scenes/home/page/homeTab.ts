import {sceneModuleConfig} from '../../core/config'

export const HomeTab = {Recommended: 0, MyScenes: 1} as const
export type HomeTab = (typeof HomeTab)[keyof typeof HomeTab]

/** Whether recommended scenes are shown. An OEM app can turn them off, which also removes the tabs. */
export const shouldShowRecommended = (): boolean =>
  sceneModuleConfig.isOEM !== 'true' || sceneModuleConfig.smart_scenes_recommended !== 'N'
