import {t} from '@app/runtime/i18n/t'
import {useApp} from '../core/appModel'
import type {ModeNames} from '../core/routes'

/**
 * Returns the names of the home's two modes from the route params or the launch parameters, or else the default names.
 */
export function useModeNames({armName, disarmName}: ModeNames = {}) {
  const launchArmName = useApp(app => app.armName)
  const launchDisarmName = useApp(app => app.disarmName)
  return {
    arm: armName || launchArmName || t('smart_recommendation_armed'),
    disarm: disarmName || launchDisarmName || t('smart_recommendation_disarmed'),
  }
}
