import {ApiError} from '../ApiError'
import {isSameId} from '../household/lookup'
import type {Fields} from '../types'
import {getPayType, getPlanStatus, getUserPlans} from './planRecords'
import type {ChargeType, Lens, Plan, Shop} from './types'

/** Finds a lens of a camera. Falls back to the first one, because the app also sends cameras without a channel. */
export function findLens({lenses}: Shop, {deviceId, channelId}: Fields): Lens | undefined {
  const own = lenses.filter(lens => isSameId(lens.deviceId, deviceId))
  return own.find(lens => isSameId(lens.channelId, channelId)) ?? own[0]
}

export function getLens(shop: Shop, device: Fields): Lens {
  const lens = findLens(shop, device)
  if (!lens) throw new ApiError(15102, `unknown camera ${device.deviceId}`)
  return lens
}

/** Returns the lenses that a request refers to. Channel "0" stands for all lenses of the camera. */
export function getRequestedLenses(shop: Shop, device: Fields): Lens[] {
  const lens = getLens(shop, device)
  return isSameId(device.channelId ?? 0, 0) ? shop.lenses.filter(({deviceId}) => deviceId === lens.deviceId) : [lens]
}

export function getPlan({plans}: Shop, id: unknown): Plan {
  const plan = plans.find(plan => isSameId(plan.id, id))
  if (!plan) throw new ApiError(10001, `unknown plan ${id}`)
  return plan
}

/**
 * Whether a plan has the requested status. "using" includes plans that end soon. Without a requested status, all plans
 * that haven't expired match.
 */
const hasStatus = (plan: Plan, wanted: unknown) =>
  wanted ? getPlanStatus(plan).replace('soonExpired', 'using') === wanted : getPlanStatus(plan) !== 'expired'

/** Returns the user's plans that match the filters of a request. Empty filters are ignored. */
export const getMatchingPlans = (
  shop: Shop,
  chargeType: ChargeType,
  {grade, strategyStatus, strategyType, payType, bindValid}: Fields,
): Plan[] =>
  getUserPlans(shop, chargeType).filter(
    plan =>
      !plan.isFromOtherUser &&
      hasStatus(plan, strategyStatus) &&
      (!grade || plan.grade === grade) &&
      (strategyType !== 'renew' || plan.renews) &&
      (!payType || getPayType(plan) === String(payType).toLowerCase()) &&
      (bindValid !== true || plan.lenses.length < plan.cameras),
  )
