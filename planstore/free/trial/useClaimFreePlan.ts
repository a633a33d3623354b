import {reportError} from '@app/runtime/errors/reportError'
import {useNavigation} from '@react-navigation/native'
import {useContainerLock} from '../../common/buying/useContainerLock'
import {fetchGuideDecision, openAgentGuide} from '../../common/planChange/agentGuide'
import {useContainer} from '../../core/containers'
import {withLoading} from '../../core/loading'
import {useNavigate} from '../../core/navigation'
import {useClickTracking} from '../../core/track/useClickTracking'
import {type ClaimedPlan, claimFreePlan} from './claimFreePlan'
import type {TrialParams} from './parseTrialParams'
import {screen, type useTrialPage} from './useTrialPage'

/** Analytics names of the buttons that claim the plan. */
const buttonNames = {footer: 'vFreeTrialActivate_NormalFreeActivate_Bottom', popup: 'vFreeTrialActivate_Pop_Activate'}

/**
 * Returns a function that claims the camera's free plan and opens the next screen. Repeated taps send only one claim.
 */
export function useClaimFreePlan(params: TrialParams, trial: ReturnType<typeof useTrialPage>) {
  const {isShare, devPaasFlag, setClaiming} = trial
  const {device, enterFrom, lastPage, pageType} = params
  const container = useContainer()
  const trackClick = useClickTracking({screen, camera: device, isShare})
  const runLocked = useContainerLock()
  const go = useNavigate()
  const navigation = useNavigation()

  async function claimAndOpenNext(releaseLock: () => void) {
    const claim = {device: {...device, devPaasFlag}, enterFrom, lastPage}
    // Release the lock after the claim, so that a user who goes back during the guide check isn't blocked.
    const claimedPlan = await claimFreePlan(claim, container).finally(releaseLock)
    await openNext(claimedPlan)
  }

  /** Opens the next screen, unless the user has gone back meanwhile. */
  async function openNext(claimedPlan: ClaimedPlan) {
    if (!navigation.isFocused()) return
    if (claimedPlan === 'alreadyClaimed') {
      go({route: 'vipStrategyServiceDetail', how: 'pastOffers', params: device})
      return
    }
    const {needAiAgentGuide, needShapeDetectionGuide} = await fetchGuideDecision(device, {isShare, enterFrom})
    if (!navigation.isFocused()) return
    if (needAiAgentGuide) {
      openAgentGuide({camera: device, pageType: 'free', needShapeDetectionGuide}, container, enterFrom)
      return
    }
    const plan = {strategyId: claimedPlan.id, isNormal: true, enter_from: enterFrom, ...(pageType && {pageType})}
    go({route: 'vipStrategyFreeStrategyResult', how: 'replace', params: {...device, ...plan, isShare}})
  }

  return (button: keyof typeof buttonNames) =>
    runLocked(async releaseLock => {
      trackClick(buttonNames[button])
      setClaiming(true)
      // `claimFreePlan` has already shown a failed claim to the user.
      await withLoading(claimAndOpenNext(releaseLock)).catch(reportError)
      setClaiming(false)
    })
}
