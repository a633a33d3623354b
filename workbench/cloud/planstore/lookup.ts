import {ApiError} from '../ApiError'
import {isSameId} from '../household/lookup'
import {payAppIds} from '../payment/payAppIds'
import type {Fields} from '../types'
import {getListedPlanStatus} from './planStatus'
import type {ChargeType, Lens, Offer, Plan, Shop} from './types'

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

/** Finds the offer with this goods ID. */
export const findOfferById = ({offers}: Shop, goodsId: unknown): Offer | undefined =>
  offers.find(offer => isSameId(offer.goodsId, goodsId))

/** Finds the offer by which a plan is sold. */
export const findOffer = ({offers}: Shop, {chargeType, grade, cameras, serviceTime, renews}: Plan): Offer | undefined =>
  offers.find(
    offer =>
      !offer.isUnlisted &&
      offer.chargeType === chargeType &&
      offer.grade === grade &&
      offer.cameras === cameras &&
      offer.serviceTime === serviceTime &&
      offer.renews === renews,
  )

/**
 * Returns the plans for a service, including those of other users. Settings of the simulated phone decide whether
 * unused plans exist. Gifts aren't listed until they cover a camera.
 */
const getPlansForService = ({plans, settings}: Shop, chargeType = 'vipStrategy'): Plan[] =>
  plans.filter(plan => {
    if (plan.chargeType !== chargeType) return false
    if (plan.onlyUnused && !settings.unusedPlans) return false
    const isUnusedGift = plan.isGift && plan.lenses.length === 0
    return !isUnusedGift
  })

/** Returns the user's own plans for a service. */
export const getUserPlans = (shop: Shop, chargeType?: string): Plan[] =>
  getPlansForService(shop, chargeType).filter(({isFromOtherUser}) => !isFromOtherUser)

/** Returns all plans of a lens, including expired ones and those that haven't started. */
export const getLensPlans = (shop: Shop, {key}: Lens, chargeType?: string): Plan[] =>
  getPlansForService(shop, chargeType).filter(({lenses}) => lenses.includes(key))

/** Returns the plan that currently covers a lens. */
export const getCurrentPlan = (shop: Shop, lens: Lens, chargeType?: string): Plan | undefined =>
  getLensPlans(shop, lens, chargeType).find(plan => getListedPlanStatus(plan) === 'using')

const payTypes: Record<string, string> = {
  [payAppIds.paypal]: 'paypal',
  [payAppIds.card]: 'card',
  [payAppIds.appStore]: 'applepay',
}
export const getPayType = ({payAppId = ''}: Plan): string => payTypes[payAppId] ?? ''

/** Whether a plan has the requested status. Without one, all plans that haven't expired match. */
function hasStatus(plan: Plan, requestedStatus: unknown): boolean {
  const status = getListedPlanStatus(plan)
  return requestedStatus ? status === requestedStatus : status !== 'expired'
}

/** Returns the user's plans that match the filters of a request. Empty filters are ignored. */
export const getMatchingPlans = (
  shop: Shop,
  chargeType: ChargeType,
  {grade, strategyStatus, strategyType, payType, bindValid}: Fields,
): Plan[] =>
  getUserPlans(shop, chargeType).filter(
    plan =>
      hasStatus(plan, strategyStatus) &&
      (!grade || plan.grade === grade) &&
      (strategyType !== 'renew' || plan.renews) &&
      (!payType || getPayType(plan) === String(payType).toLowerCase()) &&
      (bindValid !== true || plan.lenses.length < plan.cameras),
  )
