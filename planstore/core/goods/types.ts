import type {Benefit} from '../records/parseBenefits'
import type {Amount, ChargeType, Id} from '../types'

/** What the user pays now, the crossed-out price and the saving. `discountType` tells how long the discount lasts. */
export interface Price {
  displayPrice: Amount
  /** Price to cross out. The server may send one that is no higher than `displayPrice`. */
  strikethroughPrice?: Amount
  discountMoney?: string
  discountType: 'discountFirstTime' | 'discountCycle' | 'discountEveryTime'
}

/** Offer in a uniform format, with derived fields. Prices stay as the server sent them. */
export interface Goods {
  goodsId: Id
  goodsType: ChargeType
  grade: string
  /** Number of camera slots. A camera takes up one for each lens. */
  allowDeviceNumber: number
  /** Duration in seconds. */
  serviceTime: number
  renewFlag: 'renew' | 'no'
  /** Regular price, charged after any discounted periods. */
  salePrice: Amount
  mktPrice?: Amount
  preferentialPrice?: Amount
  preferentialPeriod?: number
  /** "1" for a promotion. */
  promoteFlag?: string
  curName?: string
  curSymbol: string
  appleGoodsNo?: string
  appleOfferCode?: string
  iosDiscountType?: 'promotional' | 'referrals'
  /** Only for analytics. */
  labelGroupId?: Id
  rightsDescList?: Benefit[]
  rightsImgUrl?: {imgUrl: string}
  rightsIntroduce?: {title: string}
  /** The same for all offers with the same options. */
  _key: string
  price: Price
  /** Currency symbol to show in front of an amount. */
  currency: string
  /** Whether the offer is listed, but can't be selected. Only the partner's shop has such offers. */
  disabled?: boolean
}

/** Response with a list of offers. It is also cached in this form. */
export interface GoodsResponse {
  groupItems?: ({groupId?: Id; groupName?: string; goodItems?: (object | null)[]} | null)[] | null
  totalChannelNum?: number
  recommendData?: object
  [field: string]: unknown
}

export type BuyType = 'buy' | 'upgrade' | 'downgrade' | ''

/** Data that a goods screen passes to the checkout. */
export interface BuyInfo {
  goods?: Goods
  priceInfo: {
    finalPrice: Amount
    strikethroughPrice?: Amount | undefined
    /** Whether a plan change costs nothing now. */
    zeroOrderFlag: boolean
  }
  buyType: BuyType
  disabled?: boolean
  /** The plan that is being changed. */
  modifyGoodsInfo?: {strategyId: Id; orderNo: string}
  /**
   * Whether a change of an App Store plan keeps the grade. A plan of another grade is a second subscription, so the user
   * has to cancel the old one.
   */
  iosGradeModifyType?: 'same' | 'differ' | undefined
}

/** Payment methods with the server's IDs, which may also arrive as numbers. */
export const PayType = {PAYPAL_PAY: '1', STRIPE_PAY: '2', MOMO_PAY: '4', APPLE_PAY: '6'} as const
export type PayWay = (typeof PayType)[keyof typeof PayType]
