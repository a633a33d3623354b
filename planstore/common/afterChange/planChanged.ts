import {reportError} from '@app/runtime/errors/reportError'
import {changedPlans} from '../../core/changedPlans'
import {cloudStrategyStateChange} from '../../core/deviceInfo'
import {requestBatchSwitches} from '../../core/services/device'
import {checkHasAI} from '../../core/services/plans'
import {UserAiInsightLanguageSet} from '../../core/services/resources'
import type {Device, Id} from '../../core/types'
import {refreshDeviceStatus, refreshFreeInfo} from '../landing/refreshDevices'

interface PlanChange {
  /** ID of the plan, if it existed before the change. */
  plan?: Id | undefined
  /** Cameras whose plans have changed. */
  devices: Device[]
  /** Benefits that the plan includes. */
  rights: readonly string[]
  enterFrom: string
  /**
   * Cameras on which to turn on the plan's AI features, provided that one of them supports these. Defaults to those
   * `devices` that do.
   */
  abilities?: Device[]
  /** Whether the free plans offered for the cameras have changed, too. */
  freeOffers?: boolean
  /** Whether to switch alerts to the app's language. */
  language?: boolean
}

/**
 * Starts everything that follows when a plan was purchased, claimed, linked to cameras or ended. Never throws, because
 * the plan has already changed.
 */
export function planChanged({plan, devices, rights, enterFrom, abilities, freeOffers, language}: PlanChange): void {
  changedPlans.note(plan ?? '')
  const able = abilities ?? devices.filter(({devPaasFlag}) => devPaasFlag)
  if (checkHasAI(rights) && able.some(({devPaasFlag}) => devPaasFlag)) requestBatchSwitches(able).catch(reportError)
  const cameras = devices.map(({deviceId, channelId, productId}) => ({deviceId, channelId, productId}))
  refreshDeviceStatus({deviceList: cameras, enter_from: enterFrom})
  if (freeOffers) refreshFreeInfo({deviceList: cameras, enter_from: enterFrom})
  cloudStrategyStateChange(cameras)
  if (language) UserAiInsightLanguageSet().catch(reportError)
}
