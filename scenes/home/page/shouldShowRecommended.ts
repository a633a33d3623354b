import {sceneModuleConfig} from '../../core/config'

/** Whether recommended scenes are shown. An OEM app can turn them off, which also removes the tabs. */
export const shouldShowRecommended = (): boolean =>
  sceneModuleConfig.isOEM !== 'true' || sceneModuleConfig.smart_scenes_recommended !== 'N'
