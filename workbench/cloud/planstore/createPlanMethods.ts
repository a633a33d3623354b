import {ApiError} from '../ApiError'
import {getPage} from '../household/lookup'
import {getImageUrl} from '../originPlaceholder'
import {addTax} from '../payment/createLedger'
import type {Fields, Methods} from '../types'
import {getBenefitsWithHtml} from './data/benefits'
import {unsupportedBenefits} from './data/cameraScreens'
import {samplePlans} from './data/samplePlans'
import {findLens, findOffer, findOfferById, getMatchingPlans, getPayType, getPlan} from './lookup'
import {getCoveredLensRecords, toInsightRecord, toLensRecord, toPlanRecord} from './planRecords'
import type {ChargeType, Plan, Shop} from './types'

/** Maximum number of plans in each response for the app's plan hub, which lists the plans of all services. */
const HUB_PAGE_SIZE = 6

/** Whether a plan renews without covering any camera. These plans are listed first. */
const isUnusedRenewingPlan = ({renews, lenses}: Plan) => renews && !lenses.length

/** Creates the methods that return the user's plans. */
export function createPlanMethods(shop: Shop): Methods {
  function getOwnPlans(data: Fields) {
    const lens = findLens(shop, data)
    const matchingPlans = getMatchingPlans(shop, 'vipStrategy', data)
    const isAddingCamera = data.bindValid === true && lens !== undefined
    // To add a camera to a plan, the user selects from the plans that don't cover it yet.
    const plans = isAddingCamera ? matchingPlans.filter(({lenses}) => !lenses.includes(lens.key)) : matchingPlans
    const {page, hasMore} = getPage(plans, data.offset, data.limit)
    return {
      items: page.map(toPlanRecord),
      hasNext: hasMore,
      popRemind: !shop.reminderOptOuts.has(shop.user) && plans.some(({lenses}) => !lenses.length),
      ...(lens && {deviceInfo: {...toLensRecord(shop, lens), multiView: lens.lensCount}}),
    }
  }

  /** Creates a method that returns plans page by page. In its requests, `offset` counts pages instead of rows. */
  const createPageMethod = (chargeType: ChargeType) => (data: Fields) => {
    const limit = Number(data.limit) || 20
    const pageIndex = Number(data.pageNo) ? Number(data.pageNo) - 1 : Number(data.offset) || 0
    const {page, hasMore} = getPage(getMatchingPlans(shop, chargeType, data), pageIndex * limit, limit)
    const toItem = data.needBindDeviceList === true ? toPlanRecordWithCameras : toPlanRecord
    return {items: page.map(toItem), hasNext: hasMore}
  }

  function toPlanRecordWithCameras(plan: Plan): Fields {
    const cameras = getCoveredLensRecords(shop, plan)
    // In this list, the device ID is called `deviceCode`.
    const bindDeviceList = cameras.map(({deviceId, ...camera}) => ({...camera, deviceCode: deviceId}))
    return {...toPlanRecord(plan), bindDeviceList}
  }

  function getHubPage(data: Fields) {
    const plans = [
      ...getMatchingPlans(shop, 'vipStrategy', data),
      ...getMatchingPlans(shop, 'aiInsightStrategy', data),
    ].sort((one, other) => one.id - other.id)
    const unusedPlans = plans.filter(isUnusedRenewingPlan)
    const otherPlans = plans.filter(plan => !isUnusedRenewingPlan(plan))
    const limit = Math.min(HUB_PAGE_SIZE, Number(data.limit) || HUB_PAGE_SIZE)
    const {page, hasMore} = getPage([...unusedPlans, ...otherPlans], data.offset, limit)
    const ofKind = (kind: ChargeType) => page.filter(({chargeType}) => chargeType === kind)
    return {
      vipList: ofKind('vipStrategy').map(toPlanRecord),
      aiInsightList: ofKind('aiInsightStrategy').map(toInsightRecord),
      hasNext: hasMore,
    }
  }

  function getPlanWithBenefits({id, deviceId}: Fields) {
    const plan = getPlan(shop, id)
    const rights = getBenefitsWithHtml(plan.grade)
    const unsupported = unsupportedBenefits[String(deviceId)] ?? []
    const deviceRightsList = rights.map(({rightsType}) => rightsType).filter(type => !unsupported.includes(type))
    // This response has another name for the number of cameras, and a number for the type of renewal.
    const {allowDeviceNum: allowDeviceNumber, ...record} = toPlanRecord(plan)
    return {...record, allowDeviceNumber, strategyType: plan.renews ? 3 : 1, rightsList: rights, deviceRightsList}
  }

  function getRenewal({strategyId}: Fields) {
    const plan = getPlan(shop, strategyId)
    const renewedOffer = findOfferById(shop, plan.nextGoodsId) ?? findOffer(shop, plan)
    const payType = getPayType(plan)
    return {
      payType,
      payWay: payType === 'card' ? '4242' : '',
      subDate: toPlanRecord(plan).startTime,
      serviceTime: plan.serviceTime,
      // One order number has a suffix that counts the billing periods, because the app must be able to remove it.
      orderNo: plan.id === samplePlans.paidByCard.id ? `${plan.orderNo}_2` : plan.orderNo,
      payVersion: 'stripe_v2',
      currencySymbol: '$',
      payAmount: renewedOffer?.price,
      brand: 'visa',
      goodsId: renewedOffer?.goodsId,
    }
  }

  /** Returns the prices of an order's first and later billing periods. */
  function getBillingPeriods({orderNo}: Fields) {
    const {goodsId, cents, tax} = shop.ledger.find(orderNo)
    const offer = findOfferById(shop, goodsId)
    if (!offer) throw new ApiError(10001, `${goodsId} is not for sale`)
    const laterCents = addTax(Math.round(offer.price * 100), tax)
    const orderBilling = [
      {term: 1, amount: cents / 100},
      {term: 2, amount: laterCents / 100},
    ]
    return {currencySymbol: '$', curName: 'US', serviceTime: offer.serviceTime, orderBilling}
  }

  return {
    'vas.protect.UserStrategyPageList': getOwnPlans,
    'vas.protect.UserStrategyList': data => ({...getOwnPlans(data), success: true}),
    'vas.protect.UserStrategyPageListFilter': createPageMethod('vipStrategy'),
    'vas.aiInsight.UserStrategyPageListFilter': createPageMethod('aiInsightStrategy'),
    'vas.protect.UserStrategyPageChargeCollect': getHubPage,
    'vas.protect.StrategyDeviceListNeutral': ({id}) => {
      const plan = getPlan(shop, id)
      const owner = {
        strategyOwnerId: shop.user,
        strategyOwnerEmail: 'robin@example.com',
        strategyOwnerIcon: getImageUrl('people Robin'),
      }
      return {strategyInfo: {...owner, ...toPlanRecord(plan)}, deviceList: getCoveredLensRecords(shop, plan)}
    },
    'vas.protect.StrategyRightsListNeutral': getPlanWithBenefits,
    'vas.aiInsight.GetStrategySimpleDetailInfo': getPlanWithBenefits,
    // `strategyId` is undefined until the order has been delivered.
    'vas.protect.GetStrategyInfo': ({operateId}) => ({strategyId: shop.ledger.find(operateId).strategyId}),
    'vas.aiInsight.GetStrategyInfoByOrderNo': ({orderNo}) =>
      toInsightRecord(getPlan(shop, shop.ledger.find(orderNo).strategyId)),
    'strategy.order.GetPayInfoByStrategyId': getRenewal,
    'strategy.order.renewOrderBilling': getBillingPeriods,
  }
}
