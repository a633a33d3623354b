import {sceneModuleConfig} from '../../core/config'

export const HomeTab = {Recommended: 0, MyScenes: 1} as const
export type HomeTab = (typeof HomeTab)[keyof typeof HomeTab]

/** An OEM app can do without the recommendations; then there are no tabs. */
export function showsRecommended({
  isOEM,
  smart_scenes_recommended,
}: Record<string, unknown> = sceneModuleConfig): boolean {
  return isOEM !== 'true' || smart_scenes_recommended !== 'N'
}
