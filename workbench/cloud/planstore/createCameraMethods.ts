import {ApiError} from '../ApiError'
import {getPage, parseList} from '../household/lookup'
import type {Fields, Methods} from '../types'
import {unsupportedCameras} from './data/promotions'
import {findLens, getLens, getPlan, getRequestedLenses} from './lookup'
import {
  getCoveredLensRecords,
  getUserPlans,
  toLensDetailRecord,
  toLensRecord,
  toLensRecordWithPlan,
  toPlanRecord,
} from './planRecords'
import {toLegacyGoodsRecord} from './toGoodsRecord'
import {DAY_MS, type Shop} from './types'

/** Creates the methods that return cameras with their plans, and that add cameras to a plan. */
export function createCameraMethods(shop: Shop): Methods {
  const permission: Fields = {encryptFlag: false, popupFlag: false}

  /** Returns the cameras that can be added to a plan. Those with a renewing plan are in a separate list. */
  function camerasToBind({offset, limit}: Fields) {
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
    if (plan.lenses.length) plan.endsAt ??= Date.now() + plan.serviceTime * 1000
  }

  function freeOffer(data: Fields) {
    const {key, sampleData} = getLens(shop, data)
    const {free} = sampleData
    const isPaying = shop.plans.some(({lenses, renews, orderNo}) => renews && orderNo && lenses.includes(key))
    if (!free || isPaying) return {canFree: false, freeRenewGoodsList: []}
    const {grade, days, more} = free
    const specObject = {level: grade, channelNum: 1, serviceTime: (days * DAY_MS) / 1000}
    return {canFree: true, freeGoodsInfo: {specObject}, freeRenewGoodsList: [], ...more}
  }

  /** Returns the plan that the camera could join after an upgrade, and the offers for that upgrade. */
  function roomierPlan(data: Fields) {
    const lens = getLens(shop, data)
    const {upgradablePlanId, upgradableAppStorePlanId} = lens.sampleData
    const wanted = Number(data.appleFlag) ? upgradableAppStorePlanId : upgradablePlanId
    const plan = getUserPlans(shop).find(({id}) => id === wanted)
    if (!plan) return {upgradeGoods: []}
    const largerOffers = shop.offers.filter(
      ({chargeType, grade, renews, serviceTime, cameras}) =>
        chargeType === plan.chargeType &&
        grade === plan.grade &&
        renews &&
        serviceTime === plan.serviceTime &&
        cameras > plan.cameras,
    )
    return {
      originalStrategy: toPlanRecord(plan),
      upgradeGoods: largerOffers.map(offer => ({...toLegacyGoodsRecord(offer), id: offer.goodsId})),
      deviceList: [...getCoveredLensRecords(shop, plan), toLensRecord(shop, lens)],
    }
  }

  return {
    'vas.protect.DeviceStrategyListNeutral': data => toLensDetailRecord(shop, getLens(shop, data)),
    'vas.protect.DevicePageListNeutral': camerasToBind,
    'vas.protect.DeviceListNeutral': () => camerasToBind({}),
    'vas.protect.DeviceStrategyStatusPageListNeutral': ({offset, limit, goodsId}) => {
      const {page, hasMore} = getPage(shop.lenses, offset, limit)
      const unfit = unsupportedCameras[String(goodsId)] ?? []
      const rows = page.map(lens => ({
        ...toLensRecordWithPlan(shop, lens),
        ...(unfit.includes(lens.deviceId) && {deviceSupport: false}),
      }))
      return {deviceList: rows, hasNext: hasMore}
    },
    'vas.protect.GetDeviceInfoListNeutral': ({deviceList}) => ({
      deviceList: parseList(deviceList)
        .map(device => findLens(shop, device))
        .flatMap(lens => (lens ? [toLensRecord(shop, lens)] : [])),
    }),
    'vas.protect.MultiFreeStrategyDetail': freeOffer,
    'vas.protect.GetUpgradeStrategyInfo': roomierPlan,
    'vas.protect.PurchasePopCheck': () => ({reason: shop.switches.purchaseReason}),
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
