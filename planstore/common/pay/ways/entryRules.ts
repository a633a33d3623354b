import {PayType, type PayWay} from '../../../core/goods/types'

export interface EntryRules {
  /** Opened by a message that sells without the App Store. */
  isFromMessageForAndroidPay?: boolean | undefined
  /** The same on an iPhone that may. */
  isForceAndroidPayInIOS?: boolean | undefined
  /** A plan of the App Store is changed. */
  iosGradeModifyType?: 'same' | 'differ' | undefined
}

/** The ways to pay that a page offers. The rest goes along with its orders. */
interface Offered {
  payTypes: readonly PayWay[]
  authorityList?: string[]
  checkList?: string[]
}

const outsideStore = [PayType.PAYPAL_PAY, PayType.STRIPE_PAY, PayType.MOMO_PAY]

/** Which ways to pay a page offers, and what it has to say for that. */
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
