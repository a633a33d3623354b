import {listOf, pageOf} from '../household/access'
import {Refusal} from '../Refusal'
import type {Fields, Methods} from '../types'
import {unfitFor} from './data/settings'
import {findLens, lensOf, meantBy, planOf} from './find'
import {olderGoodsRecord} from './goodsRecord'
import {boundRecords, lensRecord, planRecord, plansOf, rowRecord, statusRecord} from './planRecords'
import {DAY, type Shop} from './types'

/** Creates the methods that return cameras with their plans, and that add cameras to a plan. */
export function cameraMethods(shop: Shop): Methods {
  const permission: Fields = {encryptFlag: false, popupFlag: false}

  /** Returns the cameras that can be added to a plan. Those with a renewing plan are in a separate list. */
  function camerasToBind({offset, limit}: Fields) {
    const {page, hasMore} = pageOf(shop.lenses, offset, limit)
    const rows = page.map(lens => rowRecord(shop, lens))
    const shared = shop.lenses.filter(({notes}) => notes.isShared)
    return {
      deviceList: rows.filter(({currentRenewFlag}) => !currentRenewFlag),
      renewDeviceList: rows.filter(({currentRenewFlag}) => currentRenewFlag),
      hasNext: hasMore,
      shareDeviceNum: new Set(shared.map(({deviceId}) => deviceId)).size,
    }
  }

  function bind({strategyId, deviceList}: Fields) {
    const plan = planOf(shop, strategyId)
    const lenses = listOf(deviceList).flatMap(device => meantBy(shop, device))
    if (lenses.length > plan.cameras) throw new Refusal(10001, `plan ${plan.id} is for ${plan.cameras}`)
    plan.lenses = [...new Set(lenses.map(({key}) => key))]
    if (plan.lenses.length) plan.endsAt ??= Date.now() + plan.serviceTime * 1000
  }

  function freeOffer(data: Fields) {
    const {key, notes} = lensOf(shop, data)
    const {free} = notes
    const isPaying = shop.plans.some(({lenses, renews, orderNo}) => renews && orderNo && lenses.includes(key))
    if (!free || isPaying) return {canFree: false, freeRenewGoodsList: []}
    const {grade, days, more} = free
    const specObject = {level: grade, channelNum: 1, serviceTime: (days * DAY) / 1000}
    return {canFree: true, freeGoodsInfo: {specObject}, freeRenewGoodsList: [], ...more}
  }

  /** Returns the plan that the camera could join, and the offers for more cameras that this plan can be upgraded to. */
  function roomierPlan(data: Fields) {
    const lens = lensOf(shop, data)
    const {roomierPlan, roomierPlanInAppStore} = lens.notes
    const wanted = Number(data.appleFlag) ? roomierPlanInAppStore : roomierPlan
    const plan = plansOf(shop).find(({id}) => id === wanted)
    if (!plan) return {upgradeGoods: []}
    const roomier = shop.offers.filter(
      ({chargeType, grade, renews, serviceTime, cameras}) =>
        chargeType === plan.chargeType &&
        grade === plan.grade &&
        renews &&
        serviceTime === plan.serviceTime &&
        cameras > plan.cameras,
    )
    return {
      originalStrategy: planRecord(plan),
      upgradeGoods: roomier.map(offer => ({...olderGoodsRecord(offer), id: offer.goodsId})),
      deviceList: [...boundRecords(shop, plan), lensRecord(shop, lens)],
    }
  }

  return {
    'vas.protect.DeviceStrategyListNeutral': data => statusRecord(shop, lensOf(shop, data)),
    'vas.protect.DevicePageListNeutral': camerasToBind,
    'vas.protect.DeviceListNeutral': () => camerasToBind({}),
    'vas.protect.DeviceStrategyStatusPageListNeutral': ({offset, limit, goodsId}) => {
      const {page, hasMore} = pageOf(shop.lenses, offset, limit)
      const unfit = unfitFor[String(goodsId)] ?? []
      const rows = page.map(lens => ({
        ...rowRecord(shop, lens),
        ...(unfit.includes(lens.deviceId) && {deviceSupport: false}),
      }))
      return {deviceList: rows, hasNext: hasMore}
    },
    'vas.protect.GetDeviceInfoListNeutral': ({deviceList}) => ({
      deviceList: listOf(deviceList)
        .map(device => findLens(shop, device))
        .flatMap(lens => (lens ? [lensRecord(shop, lens)] : [])),
    }),
    'vas.protect.MultiFreeStrategyDetail': freeOffer,
    'vas.protect.GetUpgradeStrategyInfo': roomierPlan,
    'vas.protect.PurchasePopCheck': () => ({reason: shop.switches.purchaseReason}),
    'vas.protect.StrategyBindDevice': bind,
    'charge.info.EncryptPermissonGet': ({chargeType}) => ({chargeType, ...permission}),
    'charge.info.EncryptPermissonSet': ({chargeType, ...flags}) => {
      Object.assign(permission, flags)
    },
    // These calls have no effect here, but the log shows them.
    'vas.protect.SetDeviceAbilityBatch': () => ({}),
    'vas.protect.UserAiInsightLanguageSet': () => ({}),
  }
}
