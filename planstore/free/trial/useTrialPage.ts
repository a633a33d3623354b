import {useLoad} from '@app/runtime/screen/useLoad'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {session} from '@app/runtime/session'
import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {dispatch, readStore, useApp} from '../../core/appModel'
import {fetchDeviceStatus} from '../../core/services/device'
import {getCountryRights} from '../../core/services/goods'
import {useLoadReport} from '../../core/track/useLoadReport'
import type {DeviceRef, Id} from '../../core/types'
import type {TrialParams} from './parseTrialParams'
import {emptyTrialPage, getChosenOffer, hasAnyOffer, type TrialPageState} from './trialPage'
import {useFreeOffers} from './useFreeOffers'
import {useTrialContent} from './useTrialContent'

export const screen = 'vFreeTrialActivate'

/**
 * Loads everything that the free trial screen shows and holds the user's selection. Closes the screen if there are no
 * free offers for the camera.
 */
export function useTrialPage(params: TrialParams) {
  const {device, enterFrom, initGoodsId, initLevel, startTime} = params
  const [chosenId, choose] = useState<Id>()
  const [isClaiming, setClaiming] = useState(false)
  const report = useLoadReport({screen, camera: device, startTime})
  const freeOffers = useFreeOffers({params, isClaiming, report})
  const camera = useLoad({load: () => fetchCameraInfo(device, enterFrom), reloadOnFocus: true})
  const benefits = useLoad({load: fetchBenefitsIfMissing, reloadOnFocus: true})

  const offers = freeOffers.data ?? emptyTrialPage
  const hasOffers = hasAnyOffer(offers)
  const {shownContent, latestContent} = useTrialContent({hasOffers, trials: offers.trials, device, enterFrom})
  useOnAppStoreStatusChange(() => void freeOffers.reload())

  // Offers from the cache are visible at once. Otherwise, `useFreeOffers` reports the end of the first load.
  useOnMount(() => {
    if (freeOffers.hasInitialOffers) report.loadEnded(true)
  })
  // Analytics expects what the server says about sharing, not the route parameter, so wait for the camera.
  useOnceReady(hasOffers && camera.status !== 'loading', () =>
    report.viewed({
      v_is_shared_device: camera.data?.isShare ?? false,
      v_device_pass: camera.data?.multiViewNum,
    }),
  )

  const {isOutdated} = freeOffers
  const page: TrialPageState = {...offers, isOutdated, content: latestContent, chosenId, initGoodsId, initLevel}
  const selectedOffer = getChosenOffer(page)
  // The cache may lack the offer that the screen was opened for, so look for it in the response, too.
  const mayFindRequestedOffer = offers.isCached && (initGoodsId || initLevel)
  // Once the user has seen this selection, keep it even if a later response lists another offer first.
  const isSelectionFinal = shownContent && !mayFindRequestedOffer
  if (isSelectionFinal && selectedOffer && selectedOffer.goodsId !== chosenId) choose(selectedOffer.goodsId)

  return {
    page,
    isBusy: freeOffers.status === 'loading',
    /** Whether loading failed without any cached data to show. */
    hasFailed: freeOffers.status === 'failed' && !freeOffers.data,
    reload() {
      void freeOffers.reload()
      void benefits.reload()
      void camera.reload()
    },
    /** Content to show with the offers. Undefined until the screen is ready to render. */
    shownContent,
    choose,
    /** Sets whether a claim is in progress, during which the screen stays open even if the offers are gone. */
    setClaiming,
    isShare: params.isShare ?? camera.data?.isShare ?? false,
    devPaasFlag: params.devPaasFlag ?? camera.data?.devPaasFlag,
  }
}

async function fetchCameraInfo(device: DeviceRef, enterFrom: string) {
  const {deviceInfo} = await fetchDeviceStatus(device, enterFrom, {quiet: true})
  const {deviceOwnerId, devPaasFlag, multiViewNum} = deviceInfo
  // A camera without a known owner counts as shared.
  return {isShare: String(deviceOwnerId) !== String(session.userId), devPaasFlag, multiViewNum}
}

/** Fetches the benefits of all grades, unless they were already loaded at startup. */
async function fetchBenefitsIfMissing(): Promise<void> {
  if (readStore().dataCache.rightsList.length) return
  const {rightsList} = await getCountryRights()
  dispatch.dataCache.update({rightsList})
}

/**
 * Calls `onChange` when it becomes known whether the App Store account is new, or when that changes. On a container's
 * first screen, this may be after the offers have been requested.
 */
function useOnAppStoreStatusChange(onChange: () => void): void {
  const isNewAppleId = useApp(app => app.isNewAppleId)
  const knownStatus = useRef(isNewAppleId)
  const notify = useEffectEvent(onChange)
  useEffect(() => {
    if (knownStatus.current === isNewAppleId) return
    knownStatus.current = isNewAppleId
    notify()
  }, [isNewAppleId])
}

/** Calls `run` once, as soon as `isReady` is true. */
function useOnceReady(isReady: boolean, run: () => void): void {
  const hasRun = useRef(false)
  const runNow = useEffectEvent(run)
  useEffect(() => {
    if (!isReady || hasRun.current) return
    hasRun.current = true
    runNow()
  }, [isReady])
}
