import {t} from '@app/runtime/i18n/t'
import {useApp} from '../core/appModel'
import type {ModeNames} from '../core/routes'

/** What the family calls its two modes, as the opener said it on this stack or at launch. */
export function useModeNames({armName, disarmName}: ModeNames = {}) {
  const launched = useApp(app => app.armName)
  const launchedDisarm = useApp(app => app.disarmName)
  return {
    arm: armName || launched || t('smart_recommendation_armed'),
    disarm: disarmName || launchedDisarm || t('smart_recommendation_disarmed'),
  }
}
