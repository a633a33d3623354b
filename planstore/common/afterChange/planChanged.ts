import {reportError} from '@app/runtime/errors/reportError'
import {changedPlans} from '../../core/changedPlans'
import {cloudStrategyStateChange} from '../../core/deviceInfo'
import {requestBatchSwitches} from '../../core/services/device'
import {checkHasAI} from '../../core/services/plans'
import {UserAiInsightLanguageSet} from '../../core/services/resources'
import type {Device, Id} from '../../core/types'
import {refreshDeviceStatus, refreshFreeInfo} from '../landing/refreshDevices'

interface PlanChange {
  /** The plan itself, where it was there before. */
  plan?: Id | undefined
  /** The cameras whose plans are others now. */
  devices: Device[]
  /** What the plan gives. */
  rights: readonly string[]
  enterFrom: string
  /** Cameras that get the plan's abilities, if one of them can take any; those of `devices` that can, unless told. */
  abilities?: Device[]
  /** Their free plans are others, too. */
  freeOffers?: boolean
  /** Alerts are to speak the app's language. */
  language?: boolean
}

/** What follows once a plan was bought, claimed, bound or ended. It only starts all that, and never fails: the plan has changed. */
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
