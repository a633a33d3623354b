import type {Amount, ChargeType, Id} from '../types'

/** What the user pays now, what is crossed out, what is saved. Later periods cost the offer's `salePrice`. */
export interface Price {
  displayPrice: Amount
  strikethroughPrice?: Amount
  discountMoney?: string
  discountType: 'discountFirstTime' | 'discountCycle' | 'discountEveryTime'
  kind: 'promotion' | 'firstSale' | 'plain'
}

export interface GoodsRight {
  id: Id
  descr: string
  imgUrl: string
  rightsInstId: Id
}

/** An offer as the server sends it, cleaned, with what follows from it. Prices stay as sent. */
export interface Goods {
  goodsId: Id
  goodsType: ChargeType
  grade: string
  allowDeviceNumber: number
  /** Seconds. */
  serviceTime: number
  renewFlag: 'renew' | 'no'
  /** The price of every later period. */
  salePrice: Amount
  mktPrice?: Amount
  preferentialPrice?: Amount
  preferentialPeriod?: number
  /** "1": a promotion. */
  promoteFlag?: string
  curName?: string
  curSymbol: string
  appleGoodsNo?: string
  appleOfferCode?: string
  iosDiscountType?: 'promotional' | 'referrals'
  labelGroupId?: Id
  rightsDescList?: GoodsRight[]
  rightsImgUrl?: {imgUrl: string}
  rightsIntroduce?: {title: string}
  /** Equal for offers that differ in nothing that can be chosen. */
  _key: string
  price: Price
  /** In front of an amount. */
  currency: string
  disabled?: boolean
}

/** A list of offers as the server answers it, and as it is stored. */
export interface GoodsAnswer {
  groupItems?: ({groupId?: Id; groupName?: string; goodItems?: (object | null)[]} | null)[] | null
  totalChannelNum?: number
  recommendData?: object
  [field: string]: unknown
}

export type BuyType = 'buy' | 'upgrade' | 'downgrade' | ''

/** What a goods page has the checkout sell. */
export interface BuyInfo {
  goods?: Goods
  priceInfo: {finalPrice: Amount; strikethroughPrice?: Amount; zeroOrderFlag: boolean}
  buyType: BuyType
  disabled?: boolean
  /** The plan that is being changed. */
  modifyGoodsInfo?: {strategyId: Id; orderNo: string}
  /** Whether a change of an App Store plan keeps the grade. */
  iosGradeModifyType?: 'same' | 'differ'
}

/** Ways to pay, by the server's ids; those come as numbers, too. */
export const PayType = {PAYPAL_PAY: '1', STRIPE_PAY: '2', MOMO_PAY: '4', APPLE_PAY: '6'} as const
export type PayWay = (typeof PayType)[keyof typeof PayType]
