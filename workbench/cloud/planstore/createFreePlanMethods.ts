import {ApiError} from '../ApiError'
import type {Fields, Methods} from '../types'
import {getBenefitsWithHtml} from './data/benefits'
import {promotion} from './data/trials'
import {getLens} from './lookup'
import {toLegacyGoodsRecord} from './toGoodsRecord'
import {MONTH, type Offer, type Shop} from './types'

/** Length of the free plans, in seconds. */
const WEEK = 7 * 24 * 60 * 60

/** Creates the methods for free plans, trials and the promotion that replaces the trials. */
export function createFreePlanMethods(shop: Shop): Methods {
  /** Returns the free plan and the trials that are offered for a camera, unless the user already pays for a plan. */
  function getFreeOffers(data: Fields) {
    const {key, sampleData} = getLens(shop, data)
    const {freeGrade, trials} = sampleData
    const hasOffers = freeGrade !== undefined || trials !== undefined
    const isPaying = shop.plans.some(({lenses, renews, orderNo}) => renews && orderNo && lenses.includes(key))
    if (!hasOffers || isPaying) return {canFree: false, freeRenewGoodsList: []}
    return {
      canFree: true,
      ...(freeGrade && {freeGoodsInfo: {specObject: {level: freeGrade, channelNum: 1, serviceTime: WEEK}}}),
      ...(trials && {newFreeConfigFlag: true}),
      freeRenewGoodsList: trials?.map(toTrialRecord) ?? [],
    }
  }

  /** Adds the camera's free plan, which can only be claimed once. */
  function claim(data: Fields) {
    const {key, name, sampleData} = getLens(shop, data)
    const {freeGrade} = sampleData
    if (!freeGrade) throw new ApiError(13503, `no free plan available for ${name}`)
    Object.assign(sampleData, {freeGrade: undefined, trials: undefined})
    const id = shop.newPlanId()
    shop.plans.unshift({
      id,
      chargeType: 'vipStrategy',
      grade: freeGrade,
      serviceTime: WEEK,
      cameras: 1,
      renews: false,
      isFree: true,
      lenses: [key],
      endsAt: Date.now() + WEEK * 1000,
    })
    return {id}
  }

  return {
    'vas.protect.MultiFreeStrategyDetail': getFreeOffers,
    'vas.protect.ObtainFreeStrategy': claim,
    'vas.activity.GetPromoteGoods': () => ({
      goodItems: shop.settings.promotion ? [toLegacyGoodsRecord(promotion)] : [],
    }),
  }
}

function toTrialRecord({goodsId, grade, serviceTime, price}: Offer): Fields {
  const spec = {level: grade, channelNum: 1}
  return {
    goodsId,
    goodsIndexId: `trial-${goodsId}`,
    title: `Included in ${grade}`,
    specObject: {...spec, serviceTime},
    firstFreeSpecObject: {...spec, serviceTime: MONTH},
    salePrice: price,
    currency: '$',
    curName: 'US',
    appleGoodsNo: `goods.${goodsId}`,
    rightsDescList: [
      null,
      ...getBenefitsWithHtml(grade).map(({rightsType, rightsName, imgUrl}) => ({
        text: rightsName,
        picture: imgUrl,
        rightsInstId: `${rightsType}-${grade}`,
      })),
    ],
  }
}
