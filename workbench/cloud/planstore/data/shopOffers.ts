import {type Grade, MONTH, type Offer, YEAR} from '../types'

const monthlyPrices: Partial<Record<Grade, number>> = {Entry: 2.99, Basic: 4.99, Plus: 7.99, Pro: 12.99}
/** Price for a number of cameras, as a multiple of the price for one. */
const priceFactors = {1: 1, 2: 1.8, 4: 3, 10: 6}

const roundToCents = (amount: number) => Math.round(amount * 100) / 100

/** Changes to individual generated offers, keyed by grade, number of cameras and period. */
const offerOverrides: Record<string, Partial<Offer>> = {
  'Basic 1 year': {first: {price: 19.99, periods: 1}},
  'Plus 1 month': {first: {price: 3.99, periods: 3, isPromotion: true}},
  'Plus 2 year': {more: {iosDiscountType: 'promotional', appleOfferCode: 'plus.first-year'}},
  'Entry 10 year': {goodsId: 199, isDiscontinued: true},
}

function buildPlanOffers(grade: Grade, price: number): Omit<Offer, 'goodsId'>[] {
  return Object.entries(priceFactors).flatMap(([count, factor]) => {
    const cameras = Number(count)
    if (grade === 'Pro' && cameras === 1) return []
    const month = roundToCents(price * factor)
    const of = {chargeType: 'vipStrategy' as const, grade, cameras}
    const renewing = {...of, serviceTime: MONTH, renews: true, price: month}
    return [
      {...renewing, ...offerOverrides[`${grade} ${cameras} month`]},
      {
        ...renewing,
        serviceTime: YEAR,
        price: roundToCents(month * 8),
        listPrice: roundToCents(month * 12),
        ...offerOverrides[`${grade} ${cameras} year`],
      },
      ...(grade === 'Basic' || grade === 'Plus' ? [{...renewing, renews: false}] : []),
    ]
  })
}

const planOffers = Object.entries(monthlyPrices)
  .flatMap(([grade, price]) => buildPlanOffers(grade as Grade, price))
  .map((offer, index): Offer => ({goodsId: 101 + index, ...offer}))

const addOns = [
  {cameras: 1, price: 1.99, renews: true},
  {cameras: 1, price: 1.99, renews: false},
  {cameras: 2, price: 2.99, renews: true},
  {cameras: 2, price: 2.99, renews: false},
  // The plan store must leave out this yearly offer, because it only sells the service monthly.
  {cameras: 1, price: 15.99, renews: true, serviceTime: YEAR},
].map(
  (offer, index): Offer => ({
    goodsId: 151 + index,
    chargeType: 'aiInsightStrategy',
    grade: 'Basic',
    serviceTime: MONTH,
    ...offer,
  }),
)

/** Duplicate of the first Basic offer for another user group. The app must only show one of them. */
const basicOfferCopy = {...(planOffers.find(({grade}) => grade === 'Basic') as Offer), goodsId: 150}

export const shopOffers: Offer[] = [...planOffers, {...basicOfferCopy, more: {labelGroupId: 'second-group'}}, ...addOns]

/** Offer for users who leave without buying. */
export const exitOffer: Offer = {
  goodsId: 161,
  chargeType: 'vipStrategy',
  grade: 'Basic',
  cameras: 1,
  serviceTime: YEAR,
  renews: true,
  price: 39.92,
  listPrice: 59.88,
  first: {price: 17.99, periods: 1},
  isUnlisted: true,
}
