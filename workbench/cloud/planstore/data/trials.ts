import {MONTH, type Offer, YEAR} from '../types'

/** Creates an offer of a renewing plan whose first month is free. */
const createTrial = (offer: Pick<Offer, 'goodsId' | 'grade' | 'serviceTime' | 'price'>): Offer => ({
  ...offer,
  chargeType: 'vipStrategy',
  cameras: 1,
  renews: true,
  first: {price: 0, periods: 1},
  trialTime: MONTH,
  isUnlisted: true,
})

/** Plans with a free first month. The `…Again` ones are for cameras that have or had another plan. */
export const trials = {
  plusYear: createTrial({goodsId: 171, grade: 'Plus', serviceTime: YEAR, price: 59.99}),
  plusMonth: createTrial({goodsId: 172, grade: 'Plus', serviceTime: MONTH, price: 5.99}),
  basicMonth: createTrial({goodsId: 173, grade: 'Basic', serviceTime: MONTH, price: 3.99}),
  basicAgain: createTrial({goodsId: 175, grade: 'Basic', serviceTime: MONTH, price: 4.99}),
  plusAgain: createTrial({goodsId: 176, grade: 'Plus', serviceTime: MONTH, price: 7.99}),
  entryAgain: createTrial({goodsId: 177, grade: 'Entry', serviceTime: MONTH, price: 2.99}),
}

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
