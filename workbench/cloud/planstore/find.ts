import {sameId} from '../household/access'
import {Refusal} from '../Refusal'
import type {Fields} from '../types'
import {payTypeOf, plansOf, statusOfPlan} from './planRecords'
import type {ChargeType, Lens, Plan, Shop} from './types'

/** Finds a lens of a camera. Falls back to the first one, because the app also sends cameras without a channel. */
export function findLens({lenses}: Shop, {deviceId, channelId}: Fields): Lens | undefined {
  const own = lenses.filter(lens => sameId(lens.deviceId, deviceId))
  return own.find(lens => sameId(lens.channelId, channelId)) ?? own[0]
}

export function lensOf(shop: Shop, device: Fields): Lens {
  const lens = findLens(shop, device)
  if (!lens) throw new Refusal(15102, `no camera ${device.deviceId}`)
  return lens
}

/** Returns the lenses that a request refers to. Channel "0" stands for all lenses of the camera. */
export function meantBy(shop: Shop, device: Fields): Lens[] {
  const lens = lensOf(shop, device)
  return sameId(device.channelId ?? 0, 0) ? shop.lenses.filter(({deviceId}) => deviceId === lens.deviceId) : [lens]
}

export function planOf({plans}: Shop, id: unknown): Plan {
  const plan = plans.find(plan => sameId(plan.id, id))
  if (!plan) throw new Refusal(10001, `no plan ${id}`)
  return plan
}

/**
 * Whether a plan has the requested status. "using" includes plans that end soon. Without a requested status, all plans
 * match that haven't expired.
 */
const hasStatus = (plan: Plan, wanted: unknown) =>
  wanted ? statusOfPlan(plan).replace('soonExpired', 'using') === wanted : statusOfPlan(plan) !== 'expired'

/** Returns the user's plans that match the filters of a request. Empty filters are ignored. */
export const matchingPlans = (
  shop: Shop,
  chargeType: ChargeType,
  {grade, strategyStatus, strategyType, payType, bindValid}: Fields,
): Plan[] =>
  plansOf(shop, chargeType).filter(
    plan =>
      !plan.isOfOthers &&
      hasStatus(plan, strategyStatus) &&
      (!grade || plan.grade === grade) &&
      (strategyType !== 'renew' || plan.renews) &&
      (!payType || payTypeOf(plan) === String(payType).toLowerCase()) &&
      (bindValid !== true || plan.lenses.length < plan.cameras),
  )
