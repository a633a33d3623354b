import {getImageUrl} from '../originPlaceholder'
import type {Fields} from '../types'
import {getBenefits, grades} from './data/benefits'
import {type ChargeType, DAY_MS, type Offer} from './types'

/** Returns an amount as a number or a string, depending on the ID, because real servers are inconsistent, too. */
const formatAmount = (value: number | undefined, goodsId: number) =>
  value === undefined || goodsId % 2 ? value : value.toFixed(2)

const toBenefitRecords = ({grade}: Offer) =>
  getBenefits(grade).map(({rightsType, rightsName, descr, imgUrl}, index) => ({
    id: index + 1,
    rightsType,
    rightsName,
    descr,
    imgUrl,
    rightsInstId: `${rightsType}-${grade}`,
  }))

/** Converts an offer to the format of responses. */
export function toGoodsRecord(offer: Offer): Fields {
  const {goodsId, chargeType, grade, cameras, serviceTime, renews, price, listPrice, first, more} = offer
  return {
    goodsId,
    goodsType: chargeType,
    grade,
    allowDeviceNumber: cameras,
    serviceTime,
    salePrice: formatAmount(price, goodsId),
    mktPrice: formatAmount(listPrice ?? price, goodsId),
    preferentialPrice: first ? formatAmount(first.price, goodsId) : '',
    preferentialPeriod: first?.periods ?? 0,
    promoteFlag: first?.isPromotion ? '1' : '0',
    isRenew: Number(renews),
    renewFlag: renews ? 'renew' : 'no',
    curName: 'US',
    curSymbol: '$',
    symbol: '$',
    appleGoodsNo: `goods.${goodsId}`,
    labelGroupId: grade.toLowerCase(),
    rightsImgUrl: {imgUrl: getImageUrl(`card ${grade}`)},
    rightsIntroduce: {title: `Included in ${grade}`},
    rightsDescList: toBenefitRecords(offer),
    ...more,
  }
}

/** Returns the price that the buyer pays now. */
export const getCurrentPrice = ({price, first}: Offer): number => first?.price ?? price

/** Converts an offer to the format of older responses, which use other field names. */
export const toLegacyGoodsRecord = (offer: Offer): Fields => ({
  ...toGoodsRecord(offer),
  level: offer.grade,
  channelNum: offer.cameras,
})

/** Converts an offer to the shorter format in which a plan's upgrades are listed. */
export function toUpgradeRecord(offer: Offer): Fields {
  const record = toGoodsRecord(offer)
  return {
    goodsId: record.goodsId,
    appleGoodsNo: record.appleGoodsNo,
    grade: record.grade,
    allowDeviceNumber: record.allowDeviceNumber,
    serviceTime: record.serviceTime,
    isRenew: record.isRenew,
    salePrice: record.salePrice,
    symbol: record.symbol,
    curName: record.curName,
  }
}

const getDailyPrice = ({price, serviceTime}: Offer) => (price * DAY_MS) / 1000 / serviceTime

/**
 * Returns the two offers of each grade with the lowest price per day. They have fewer fields than in other responses.
 */
export const getCheapestOffers = (offers: readonly Offer[], wanted: ChargeType): Fields[] =>
  grades.flatMap(grade =>
    offers
      .filter(
        offer => offer.chargeType === wanted && offer.grade === grade && !offer.isDiscontinued && !offer.isUnlisted,
      )
      .sort((one, other) => getDailyPrice(one) - getDailyPrice(other))
      .slice(0, 2)
      .map(offer => {
        const {goodsId, allowDeviceNumber, serviceTime, salePrice, curName, symbol} = toGoodsRecord(offer)
        const dailySalePrice = getDailyPrice(offer).toFixed(2)
        return {goodsId, grade, allowDeviceNumber, serviceTime, salePrice, curName, symbol, dailySalePrice}
      }),
  )
