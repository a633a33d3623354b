import {openMissedResult} from '@app/payment/result/openMissedResult'
import {openUnseenPurchaseResult} from '@app/payment/result/openUnseenPurchaseResult'
import {reportError} from '@app/runtime/errors/reportError'
import {useRoot} from '@app/runtime/plugin/useRoot'
import {useLoad} from '@app/runtime/screen/useLoad'
import {toast} from '@app/ui/toast'
import {useIsFocused, useNavigation} from '@react-navigation/native'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {getDefaultResultPage} from '../../common/pay/order/runPayment'
import {readApp} from '../../core/appModel'
import {caches} from '../../core/caches'
import {lensKey} from '../../core/cameraKeys'
import {parseFreePlans} from '../../core/goods/parseFreePlans'
import {withLoading} from '../../core/loading'
import {useGoBackOrExit, useNavigate} from '../../core/navigation'
import {isCloudPlanActive} from '../../core/records/planActive'
import {fetchDeviceStatus} from '../../core/services/device'
import {businessText} from '../../core/texts/businessText'
import type {useLoadReport} from '../../core/track/useLoadReport'
import {fetchFreePlans, fetchPromotions} from './freePlanRequests'
import type {TrialParams} from './parseTrialParams'
import {type LoadedTrialOffers, type TrialOffers, toTrialOffers} from './trialPage'

const TOAST_READING_MS = 2000

interface FreeOffersOptions {
  params: TrialParams
  /** Whether the user is claiming the free plan. */
  isClaiming: boolean
  report: ReturnType<typeof useLoadReport>
}

interface ShownOffers extends TrialOffers {
  /** Whether to keep the screen open. False once there are no offers, unless a purchase result explains that. */
  staysOpen: boolean
  /** Whether the offers are from the cache or the previous screen, so that their prices may have changed. */
  isCached: boolean
}

const noOffers: ShownOffers = {staysOpen: false, isCached: false, newFreeConfigFlag: false, trials: [], promotions: []}

/**
 * Loads the free offers for a camera. If there are none, the screen either stays open below the result of an earlier
 * purchase, is replaced by the camera's screen, or closes. Only the first load explains why it closes.
 */
export function useFreeOffers({params, isClaiming, report}: FreeOffersOptions) {
  const {device, enterFrom, pageType} = params
  const go = useNavigate()
  const leave = useGoBackOrExit()
  const navigation = useNavigation()
  const [initialOffers] = useState(() => getInitialOffers(params))
  const [openedAt] = useState(Date.now)
  /** Whether the camera's screen replaces this one when it closes. */
  const opensCamera = useRef(pageType === 'fromDeviceMiddle')
  /** Whether to tell the user if there are no offers. Later loads close the screen without a message. */
  const shouldExplain = useRef(true)
  const closeDelayMs = useRef(0)

  const offers = useLoad({
    async load({shownData}) {
      const {canFree, ...newOffers} = await withLoading(fetchTrialOffers(params, shownData))
      return canFree ? {...newOffers, staysOpen: true, isCached: false} : handleMissingOffers(shownData)
    },
    cached: initialOffers,
    reloadOnFocus: true,
    onLoaded({staysOpen}) {
      report.loadEnded(staysOpen)
      if (isClaiming) {
        // If the claim is refused, a toast explains why.
        giveTimeToRead()
      } else if (!staysOpen && shouldExplain.current) {
        explainMissingOffers()
      }
      shouldExplain.current = false
    },
    onFailed() {
      report.loadEnded(false)
      if (!offers.data && opensCamera.current) closeScreen()
    },
  })

  /** Decides whether the screen closes, and what opens instead. Until then, it keeps showing the previous offers. */
  async function handleMissingOffers(shownOffers?: ShownOffers): Promise<ShownOffers> {
    const previousOffers = shownOffers ?? noOffers
    const missedResult = {cameras: [lensKey(device)], resultPage: getDefaultResultPage()}
    const hasOpenedResult = await openMissedResult(missedResult, openedAt)
    if (hasOpenedResult) {
      // The result of an earlier purchase explains the missing offers. Keep this load and any concurrent one from
      // telling the user that the promotion has ended, and this screen from closing below the result.
      shouldExplain.current = false
      return {...previousOffers, staysOpen: true}
    }
    // The user may have just bought one of the offers in the App Store, so keep them until that is done.
    if (shownOffers && (await openUnseenPurchaseResult())) return shownOffers

    // A user who reopens a link to a free plan may already have the plan, so open the camera's screen in that case.
    if (shouldExplain.current && !opensCamera.current) {
      const status = await withLoading(fetchDeviceStatus(device, enterFrom, {quiet: true})).catch(reportError)
      opensCamera.current = isCloudPlanActive(status?.strategyStatus)
    }
    return {...previousOffers, staysOpen: false}
  }

  function explainMissingOffers() {
    reportError('no freeStrategy')
    // The camera's screen needs no explanation.
    if (opensCamera.current) return
    toast.info(businessText('common_service_promotion_ended'), TOAST_READING_MS / 1000)
    giveTimeToRead()
  }

  /** Delays closing if the whole container would close, because its toasts disappear with it. */
  function giveTimeToRead() {
    if (!navigation.canGoBack()) closeDelayMs.current = TOAST_READING_MS
  }

  function closeScreen() {
    if (opensCamera.current) go({route: 'vipStrategyServiceDetail', params: device, how: 'pastOffers'})
    else leave()
  }

  const isFocused = useIsFocused()
  const {isInFront} = useRoot()
  // Don't close during a claim, or while the result of a payment covers the screen. The plan is no longer offered, but
  // the claim or the result opens the next screen.
  const shouldClose = isFocused && isInFront && !isClaiming && offers.data?.staysOpen === false
  const closeWithoutOffers = useEffectEvent(closeScreen)
  useEffect(() => {
    if (!shouldClose) return
    const timer = setTimeout(() => closeWithoutOffers(), closeDelayMs.current)
    return () => clearTimeout(timer)
  }, [shouldClose])

  return {
    ...offers,
    hasInitialOffers: initialOffers !== undefined,
    /** Whether loading has failed with only cached offers to show. */
    isOutdated: offers.status === 'failed' && offers.data?.isCached === true,
  }
}

/** Returns free offers from the route parameters or the cache, unless a promotion is about to replace them. */
function getInitialOffers({device, freeInfo}: TrialParams): ShownOffers | undefined {
  const knownPlans = freeInfo ?? caches.deviceFreeInfoStore.read(device)?.data
  if (!knownPlans || readApp().showFreeStrategyPromotion) return undefined
  const {canFree, ...offers} = toTrialOffers(parseFreePlans(knownPlans))
  return canFree ? {...offers, staysOpen: true, isCached: true} : undefined
}

async function fetchTrialOffers(
  {device, enterFrom}: TrialParams,
  shownOffers?: ShownOffers,
): Promise<LoadedTrialOffers> {
  // A promotion is paid for, so it must not replace the trials above the button that the user may be about to tap.
  const areTrialsShown = shownOffers?.promotions.length === 0
  const [freePlans, promotions] = await Promise.all([
    fetchFreePlans(device, enterFrom),
    readApp().showFreeStrategyPromotion && !areTrialsShown ? fetchPromotions(device) : [],
  ])
  // If only the request for promotions failed, keep those on the screen.
  return toTrialOffers(freePlans, promotions ?? shownOffers?.promotions)
}
