import {openMissedResult} from '@app/payment/result/openMissedResult'
import {openUnseenPurchaseResult} from '@app/payment/result/openUnseenPurchaseResult'
import {reportError} from '@app/runtime/errors/reportError'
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
import {noTrialOffers, type TrialOffers, toTrialOffers} from './trialPage'

const TOAST_READING_MS = 2000

interface FreeOffersOptions {
  params: TrialParams
  /** Whether the user is claiming the free plan. */
  isClaiming: boolean
  report: ReturnType<typeof useLoadReport>
}

/** Loads the free offers for a camera. If there are none, tells the user and closes the screen. */
export function useFreeOffers({params, isClaiming, report}: FreeOffersOptions) {
  const {device, enterFrom, pageType} = params
  const go = useNavigate()
  const leave = useGoBackOrExit()
  const navigation = useNavigation()
  const [initialOffers] = useState(() => getInitialOffers(params))
  const [openedAt] = useState(Date.now)
  /** Whether closing this screen opens the camera's screen instead of going back. */
  const opensCamera = useRef(pageType === 'fromDeviceMiddle')
  /** Whether to tell the user if there are no offers. Later loads close the screen without a message. */
  const shouldExplain = useRef(true)
  const closeDelayMs = useRef(0)

  function closeScreen() {
    if (opensCamera.current) go({route: 'vipStrategyServiceDetail', params: device, how: 'pastOffers'})
    else leave()
  }
  /** Delays closing if the whole container would close, because its toasts disappear with it. */
  function giveTimeToRead() {
    if (!navigation.canGoBack()) closeDelayMs.current = TOAST_READING_MS
  }

  const offers = useLoad({
    async load(_show, shownOffers) {
      const newOffers = await withLoading(fetchTrialOffers(params, shownOffers))
      if (newOffers.canFree) return newOffers

      const missedResult = {cameras: [lensKey(device)], resultPage: getDefaultResultPage()}
      const hasOpenedResult = await openMissedResult(missedResult, openedAt)
      if (hasOpenedResult) {
        // The result of an earlier purchase explains the missing offers. Keep this load and any concurrent one from
        // telling the user that the promotion has ended, and this screen from closing below the result.
        shouldExplain.current = false
        return {...newOffers, canFree: true}
      }
      // The user may have just bought one of the offers in the App Store, so keep them until that is done.
      if (shownOffers && (await openUnseenPurchaseResult())) return shownOffers

      // A user who reopens a link to a free plan may already have the plan, so open the camera's screen in that case.
      if (shouldExplain.current && !opensCamera.current) {
        const status = await withLoading(fetchDeviceStatus(device, enterFrom, {quiet: true})).catch(reportError)
        opensCamera.current = isCloudPlanActive(status?.strategyStatus)
      }
      return newOffers
    },
    cached: initialOffers,
    reloadOnFocus: true,
    onLoaded({canFree}) {
      report.loadEnded(canFree)
      if (isClaiming) {
        // If the claim is refused, a toast explains why, so leave time to read it.
        giveTimeToRead()
      } else if (!canFree && shouldExplain.current) {
        reportError('no freeStrategy')
        if (!opensCamera.current) {
          toast.info(businessText('common_service_promotion_ended'), TOAST_READING_MS / 1000)
          giveTimeToRead()
        }
      }
      shouldExplain.current = false
    },
    onFailed() {
      report.loadEnded(false)
      if (!offers.data && opensCamera.current) closeScreen()
    },
  })

  const isFocused = useIsFocused()
  // Don't close during a claim. The claimed plan is no longer offered, but the claim itself opens the next screen.
  const shouldClose = isFocused && !isClaiming && offers.data?.canFree === false
  const closeWithoutOffers = useEffectEvent(closeScreen)
  useEffect(() => {
    if (!shouldClose) return
    const timer = setTimeout(() => closeWithoutOffers(), closeDelayMs.current)
    return () => clearTimeout(timer)
  }, [shouldClose])

  return {...offers, hasInitialOffers: initialOffers !== undefined}
}

/** Returns free offers from the route parameters or the cache, unless a promotion is about to replace them. */
function getInitialOffers({device, freeInfo}: TrialParams): TrialOffers | undefined {
  const knownPlans = freeInfo ?? caches.deviceFreeInfoStore.read(device)?.data
  if (!knownPlans || readApp().showFreeStrategyPromotion) return undefined
  const offers = toTrialOffers(parseFreePlans(knownPlans))
  return offers.canFree ? offers : undefined
}

async function fetchTrialOffers({device, enterFrom}: TrialParams, shownOffers?: TrialOffers): Promise<TrialOffers> {
  const [freePlans, promotions] = await Promise.all([
    fetchFreePlans(device, enterFrom),
    readApp().showFreeStrategyPromotion ? fetchPromotions(device) : [],
  ])
  // If only the request for promotions failed, keep those on the screen.
  const offers = toTrialOffers(freePlans, promotions ?? shownOffers?.promotions)
  // Without free offers the screen is about to close, so keep its current content until then.
  return offers.canFree ? offers : {...(shownOffers ?? noTrialOffers), canFree: false}
}
