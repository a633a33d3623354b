import {reportError} from '@app/runtime/errors/reportError'
import {waitForPendingRequests} from '@app/runtime/request/pendingRequests'
import {caches} from '../../core/caches'
import {cloudStrategyStateChange} from '../../core/deviceInfo'
import {pickDeviceRef} from '../../core/pickDeviceRef'
import {planChanges} from '../../core/planChanges'
import {requestBatchSwitches} from '../../core/services/device'
import {checkHasAI} from '../../core/services/plans'
import {UserAiInsightLanguageSet} from '../../core/services/resources'
import type {Device, DeviceRef, Id} from '../../core/types'
import {refreshDeviceStatus, refreshFreeInfo} from '../landing/refreshDevices'

interface PlanChange {
  /** ID of the changed plan. May be missing if the plan is new. */
  plan?: Id | undefined
  /** Cameras whose plans have changed. */
  devices: Device[]
  /** Benefits that the plan includes. */
  rights: readonly string[]
  enterFrom: string
  /**
   * Cameras on which to turn on the plan's AI features, if at least one of them supports AI. Defaults to the `devices`
   * that do.
   */
  aiCameras?: Device[]
  /** Whether to also refetch the free plans that the cameras can get. */
  refreshesFreeOffers?: boolean
  /** Whether to switch alerts to the app's language. */
  updatesAlertLanguage?: boolean
}

/**
 * Updates the cameras, the caches and the host after a plan was purchased, claimed or bound to cameras. Never throws,
 * because the plan has already changed.
 */
export function handlePlanChange({
  plan,
  devices,
  rights,
  enterFrom,
  aiCameras,
  refreshesFreeOffers,
  updatesAlertLanguage,
}: PlanChange): void {
  planChanges.record(plan ?? '')
  const camerasToSwitch = aiCameras ?? devices.filter(({devPaasFlag}) => devPaasFlag)
  const turnsOnAi = checkHasAI(rights) && camerasToSwitch.some(({devPaasFlag}) => devPaasFlag)
  if (turnsOnAi) requestBatchSwitches(camerasToSwitch).catch(reportError)
  const cameras = devices.map(device => pickDeviceRef(device))
  for (const camera of cameras) forgetCachedOffer(camera)
  // The next screen's requests go first, as phones send only a few at a time.
  void waitForPendingRequests().then(() => refreshDeviceStatus({deviceList: cameras, enter_from: enterFrom}))
  if (refreshesFreeOffers) refreshFreeInfo({deviceList: cameras, enter_from: enterFrom})
  cloudStrategyStateChange(cameras)
  if (updatesAlertLanguage) UserAiInsightLanguageSet().catch(reportError)
}

/** Clears the screen to open for a camera if it's an offer, which the camera may no longer need. */
function forgetCachedOffer(camera: DeviceRef): void {
  const cachedScreen = caches.deviceMiddleStoreNew.read(camera)?.data
  if (cachedScreen && cachedScreen !== 'deviceManage') caches.deviceMiddleStoreNew.write(camera, {data: ''})
}
