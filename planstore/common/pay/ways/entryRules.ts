import {PayType, type PayWay} from '../../../core/goods/types'

export interface EntryRules {
  /** Whether the page was opened from a message that offers payment outside the App Store. */
  isFromMessageForAndroidPay?: boolean | undefined
  /** Whether an iOS user may pay outside the App Store, to change a plan that wasn't bought there. */
  isForceAndroidPayInIOS?: boolean | undefined
  /** Set when changing a plan bought in the App Store: whether the grade stays the same. */
  iosGradeModifyType?: 'same' | 'differ' | undefined
}

/** Payment methods that a page offers, and the fields to send with its orders. */
interface Offered {
  payTypes: readonly PayWay[]
  authorityList?: string[]
  checkList?: string[]
}

const outsideStore = [PayType.PAYPAL_PAY, PayType.STRIPE_PAY, PayType.MOMO_PAY]

/** Returns the payment methods that a page offers, and the request fields that they require. */
export function entryRules({
  isFromMessageForAndroidPay,
  isForceAndroidPayInIOS,
  iosGradeModifyType,
}: EntryRules = {}): Offered {
  const checks = iosGradeModifyType && {checkList: ['appleUpgradeSkip']}
  if (isFromMessageForAndroidPay) return {payTypes: outsideStore, authorityList: ['thirdPayment'], ...checks}
  if (isForceAndroidPayInIOS) return {payTypes: outsideStore, authorityList: ['iosSupportThird'], ...checks}
  return {payTypes: [...outsideStore, PayType.APPLE_PAY], ...checks}
}
