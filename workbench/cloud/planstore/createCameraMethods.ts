import {ApiError} from '../ApiError'
import {getPage, parseList} from '../household/lookup'
import type {Fields, Methods} from '../types'
import {unsupportedCameras} from './data/promotions'
import {findLens, getLens, getPlan, getRequestedLenses, getUserPlans} from './lookup'
import {
  getCoveredLensRecords,
  toLensDetailRecord,
  toLensRecord,
  toLensRecordWithPlan,
  toPlanRecord,
} from './planRecords'
import {toLegacyGoodsRecord} from './toGoodsRecord'
import type {Offer, Plan, Shop} from './types'

/** Whether an offer only differs from a renewing plan by covering more cameras. */
const isForMoreCameras = (offer: Offer, plan: Plan) =>
  offer.chargeType === plan.chargeType &&
  offer.grade === plan.grade &&
  offer.renews &&
  offer.serviceTime === plan.serviceTime &&
  offer.cameras > plan.cameras

/** Creates the methods that return cameras with their plans, and that add cameras to a plan. */
export function createCameraMethods(shop: Shop): Methods {
  const permission: Fields = {encryptFlag: false, popupFlag: false}

  /** Returns the cameras that can be added to a plan. Those with a renewing plan are in a separate list. */
  function getCamerasToBind({offset, limit}: Fields) {
    const {page, hasMore} = getPage(shop.lenses, offset, limit)
    const rows = page.map(lens => toLensRecordWithPlan(shop, lens))
    const shared = shop.lenses.filter(({sampleData}) => sampleData.isShared)
    return {
      deviceList: rows.filter(({currentRenewFlag}) => !currentRenewFlag),
      renewDeviceList: rows.filter(({currentRenewFlag}) => currentRenewFlag),
      hasNext: hasMore,
      shareDeviceNum: new Set(shared.map(({deviceId}) => deviceId)).size,
    }
  }

  function bind({strategyId, deviceList}: Fields) {
    const plan = getPlan(shop, strategyId)
    const lenses = parseList(deviceList).flatMap(device => getRequestedLenses(shop, device))
    if (lenses.length > plan.cameras)
      throw new ApiError(10001, `plan ${plan.id} covers at most ${plan.cameras} cameras`)
    plan.lenses = [...new Set(lenses.map(({key}) => key))]
    // A plan starts when it first covers a camera.
    if (plan.lenses.length) plan.endsAt ??= Date.now() + plan.serviceTime * 1000
  }

  /** Returns the plan that the camera could join after an upgrade, and the offers for that upgrade. */
  function getPlanToJoin(data: Fields) {
    const lens = getLens(shop, data)
    const {upgradablePlanId, upgradableAppStorePlanId} = lens.sampleData
    const planId = Number(data.appleFlag) ? upgradableAppStorePlanId : upgradablePlanId
    const plan = getUserPlans(shop).find(({id}) => id === planId)
    if (!plan) return {upgradeGoods: []}
    const largerOffers = shop.offers.filter(offer => isForMoreCameras(offer, plan))
    return {
      originalStrategy: toPlanRecord(plan),
      upgradeGoods: largerOffers.map(offer => ({...toLegacyGoodsRecord(offer), id: offer.goodsId})),
      deviceList: [...getCoveredLensRecords(shop, plan), toLensRecord(shop, lens)],
    }
  }

  return {
    'vas.protect.DeviceStrategyListNeutral': data => toLensDetailRecord(shop, getLens(shop, data)),
    'vas.protect.DevicePageListNeutral': getCamerasToBind,
    'vas.protect.DeviceListNeutral': () => getCamerasToBind({}),
    'vas.protect.DeviceStrategyStatusPageListNeutral': ({offset, limit, goodsId}) => {
      const {page, hasMore} = getPage(shop.lenses, offset, limit)
      const unsupported = unsupportedCameras[String(goodsId)] ?? []
      const rows = page.map(lens => ({
        ...toLensRecordWithPlan(shop, lens),
        ...(unsupported.includes(lens.deviceId) && {deviceSupport: false}),
      }))
      return {deviceList: rows, hasNext: hasMore}
    },
    'vas.protect.GetDeviceInfoListNeutral': ({deviceList}) => ({
      deviceList: parseList(deviceList)
        .map(device => findLens(shop, device))
        .filter(lens => lens !== undefined)
        .map(lens => toLensRecord(shop, lens)),
    }),
    'vas.protect.GetUpgradeStrategyInfo': getPlanToJoin,
    'vas.protect.PurchasePopCheck': () => ({reason: shop.settings.purchaseReason}),
    'vas.protect.StrategyBindDevice': bind,
    'charge.info.EncryptPermissonGet': ({chargeType}) => ({chargeType, ...permission}),
    'charge.info.EncryptPermissonSet': ({chargeType, ...flags}) => {
      Object.assign(permission, flags)
    },
    // These requests have no effect on the sample data, but must succeed.
    'vas.protect.SetDeviceAbilityBatch': () => ({}),
    'vas.protect.UserAiInsightLanguageSet': () => ({}),
  }
}
