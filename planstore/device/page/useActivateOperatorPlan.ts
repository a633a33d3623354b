import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {useNavigation} from '@react-navigation/native'
import {useContainerLock} from '../../common/buying/useContainerLock'
import {cloudStrategyStateChange} from '../../core/deviceInfo'
import {withLoading} from '../../core/loading'
import {useNavigate} from '../../core/navigation'
import {planChanges} from '../../core/planChanges'
import {showFailure} from '../../core/showFailure'
import type {DeviceRef, Id} from '../../core/types'
import {activateOperatorPlan} from './activateOperatorPlan'

/** Returns a function that activates the network operator's plan for a camera and then shows the result. */
export function useActivateOperatorPlan(camera: DeviceRef, goodsId: Id | undefined): () => void {
  const go = useNavigate()
  const navigation = useNavigation()
  const runLocked = useContainerLock()

  async function activate() {
    try {
      const strategyId = await withLoading(activateOperatorPlan(camera, goodsId))
      // Don't call `handlePlanChange`, as this screen would reload and cover the result with its loading indicator.
      cloudStrategyStateChange([camera])
      // If the user has gone back, don't navigate, but let the screen that they are on reload and show the plan.
      if (navigation.isFocused()) go({route: 'IspStrategyActiveResult', params: {...camera, strategyId}, how: 'push'})
      else planChanges.record(strategyId)
    } catch (failure) {
      reportError(failure)
      showFailure(failure, t('error.operateFail'))
    }
  }
  return () => void runLocked(activate)
}
