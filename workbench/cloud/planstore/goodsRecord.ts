import {pictureOf} from '../here'
import type {Fields} from '../types'
import {grades, rightsOf} from './data/rights'
import {type ChargeType, DAY, type Offer} from './types'

/** Numbers and texts in turn, as servers written by several hands send them. */
const amount = (value: number | undefined, goodsId: number) =>
  value === undefined || goodsId % 2 ? value : value.toFixed(2)

const rightsTexts = ({grade}: Offer) =>
  rightsOf(grade).map(({rightsType, rightsName, descr, imgUrl}, place) => ({
    id: place + 1,
    rightsType,
    rightsName,
    descr,
    imgUrl,
    rightsInstId: `${rightsType}-${grade}`,
  }))

/** An offer as it goes out. */
export function goodsRecord(offer: Offer): Fields {
  const {goodsId, chargeType, grade, cameras, serviceTime, renews, price, listPrice, first, more} = offer
  return {
    goodsId,
    goodsType: chargeType,
    grade,
    allowDeviceNumber: cameras,
    serviceTime,
    salePrice: amount(price, goodsId),
    mktPrice: amount(listPrice ?? price, goodsId),
    preferentialPrice: first ? amount(first.price, goodsId) : '',
    preferentialPeriod: first?.periods ?? 0,
    promoteFlag: first?.isPromotion ? '1' : '0',
    isRenew: Number(renews),
    renewFlag: renews ? 'renew' : 'no',
    curName: 'US',
    curSymbol: '$',
    symbol: '$',
    appleGoodsNo: `goods.${goodsId}`,
    labelGroupId: grade.toLowerCase(),
    rightsImgUrl: {imgUrl: pictureOf(`card ${grade}`)},
    rightsIntroduce: {title: `What ${grade} gives you`},
    rightsDescList: rightsTexts(offer),
    ...more,
  }
}

/** What the buyer pays now. */
export const priceNow = ({price, first}: Offer): number => first?.price ?? price

/** The same under the names that older answers use. */
export const olderGoodsRecord = (offer: Offer): Fields => ({
  ...goodsRecord(offer),
  level: offer.grade,
  channelNum: offer.cameras,
})

/** What is told of an offer that a plan can turn into. */
export function upgradeRecord(offer: Offer): Fields {
  const {goodsId, appleGoodsNo, grade, allowDeviceNumber, serviceTime, isRenew, ...sale} = goodsRecord(offer)
  const {salePrice, symbol, curName} = sale
  return {goodsId, appleGoodsNo, grade, allowDeviceNumber, serviceTime, isRenew, salePrice, symbol, curName}
}

const dailyPrice = ({price, serviceTime}: Offer) => (price * DAY) / 1000 / serviceTime

/** The two offers of each grade that cost least a day, with as much as lists of such tell. */
export const cheapestOf = (offers: readonly Offer[], wanted: ChargeType): Fields[] =>
  grades.flatMap(grade =>
    offers
      .filter(offer => offer.chargeType === wanted && offer.grade === grade && !offer.isGone && !offer.isApart)
      .sort((one, other) => dailyPrice(one) - dailyPrice(other))
      .slice(0, 2)
      .map(offer => {
        const {goodsId, allowDeviceNumber, serviceTime, salePrice, curName, symbol} = goodsRecord(offer)
        const dailySalePrice = dailyPrice(offer).toFixed(2)
        return {goodsId, grade, allowDeviceNumber, serviceTime, salePrice, curName, symbol, dailySalePrice}
      }),
  )
