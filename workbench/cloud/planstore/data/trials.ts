import type {Fields} from '../../types'
import {type FreeOffer, type Grade, MONTH, type Offer, YEAR} from '../types'
import {getBenefitsWithHtml} from './benefits'

interface TrialRow {
  goodsId: number
  grade: Grade
  serviceTime: number
  price: number
}

/** Plans with a free first month. The `…Again` ones are for cameras that have or had another plan. */
export const trials = {
  plusYear: {goodsId: 171, grade: 'Plus', serviceTime: YEAR, price: 59.99},
  plusMonth: {goodsId: 172, grade: 'Plus', serviceTime: MONTH, price: 5.99},
  basicMonth: {goodsId: 173, grade: 'Basic', serviceTime: MONTH, price: 3.99},
  basicAgain: {goodsId: 175, grade: 'Basic', serviceTime: MONTH, price: 4.99},
  plusAgain: {goodsId: 176, grade: 'Plus', serviceTime: MONTH, price: 7.99},
  entryAgain: {goodsId: 177, grade: 'Entry', serviceTime: MONTH, price: 2.99},
} satisfies Record<string, TrialRow>

export const trialOffers: Offer[] = Object.values(trials).map(({goodsId, grade, serviceTime, price}) => ({
  goodsId,
  chargeType: 'vipStrategy',
  grade,
  serviceTime,
  price,
  cameras: 1,
  renews: true,
  first: {price: 0, periods: 1},
  trialTime: MONTH,
  isUnlisted: true,
}))

function toTrialRecord({goodsId, grade, serviceTime, price}: TrialRow): Fields {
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

/** Adds trials to a camera's offer of a free plan. */
export const addTrials = (free: FreeOffer, ...rows: TrialRow[]): FreeOffer => ({
  ...free,
  more: {newFreeConfigFlag: true, freeRenewGoodsList: rows.map(toTrialRecord), ...free.more},
})

/**
 * Free offer for cameras that only get trials of renewing plans, not a free plan that ends by itself. The undefined field
 * removes the free plan from the response.
 */
export const trialsOnlyOffer = {grade: 'Plus', days: 31, more: {freeGoodsInfo: undefined}} as const

/** Offer that replaces the trials while the promotion runs. */
export const promotion: Offer = {
  goodsId: 174,
  chargeType: 'vipStrategy',
  grade: 'Plus',
  cameras: 1,
  serviceTime: MONTH,
  renews: true,
  price: 6.99,
  first: {price: 0.99, periods: 1, isPromotion: true},
  isUnlisted: true,
}
