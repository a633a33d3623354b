import {sameId} from '../household/access'
import {Refusal} from '../Refusal'
import type {Fields} from '../types'
import {payTypeOf, plansOf, statusOfPlan} from './planRecords'
import type {ChargeType, Lens, Plan, Shop} from './types'

/** The app names cameras without their lenses, too: then it means the first. */
export function findLens({lenses}: Shop, {deviceId, channelId}: Fields): Lens | undefined {
  const own = lenses.filter(lens => sameId(lens.deviceId, deviceId))
  return own.find(lens => sameId(lens.channelId, channelId)) ?? own[0]
}

export function lensOf(shop: Shop, device: Fields): Lens {
  const lens = findLens(shop, device)
  if (!lens) throw new Refusal(15102, `no camera ${device.deviceId}`)
  return lens
}

/** The channel "0" means all lenses of a camera. */
export function meantBy(shop: Shop, device: Fields): Lens[] {
  const lens = lensOf(shop, device)
  return sameId(device.channelId ?? 0, 0) ? shop.lenses.filter(({deviceId}) => deviceId === lens.deviceId) : [lens]
}

export function planOf({plans}: Shop, id: unknown): Plan {
  const plan = plans.find(plan => sameId(plan.id, id))
  if (!plan) throw new Refusal(10001, `no plan ${id}`)
  return plan
}

/** "using" holds for plans near their end, too. Without a wish, everything that has not ended. */
const hasStatus = (plan: Plan, wanted: unknown) =>
  wanted ? statusOfPlan(plan).replace('soonExpired', 'using') === wanted : statusOfPlan(plan) !== 'expired'

/** The user's plans that match what is asked for; an empty wish counts for none. */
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
