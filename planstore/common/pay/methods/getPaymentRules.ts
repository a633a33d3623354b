import {PayType, type PayWay} from '../../../core/goods/types'

export interface PaymentOrigin {
  /** Whether the page was opened from a message that offers payment outside the App Store. */
  isFromMessageForAndroidPay?: boolean | undefined
  /** Whether an iOS user may pay outside the App Store, to change a plan that wasn't bought there. */
  isForceAndroidPayInIOS?: boolean | undefined
  /** Whether changing a plan bought in the App Store keeps its grade. Undefined for all other purchases. */
  iosGradeModifyType?: 'same' | 'differ' | undefined
}

/** Payment methods that a page offers, and the fields to send with its orders. */
interface PaymentRules {
  payTypes: readonly PayWay[]
  authorityList?: string[]
  checkList?: string[]
}

const payTypesOutsideAppStore = [PayType.PAYPAL_PAY, PayType.STRIPE_PAY, PayType.MOMO_PAY]

/** Returns the payment methods that a page offers, and the request fields that they require. */
export function getPaymentRules({
  isFromMessageForAndroidPay,
  isForceAndroidPayInIOS,
  iosGradeModifyType,
}: PaymentOrigin = {}): PaymentRules {
  const changesAppStorePlan = iosGradeModifyType !== undefined
  const checks = changesAppStorePlan ? {checkList: ['appleUpgradeSkip']} : {}
  if (isFromMessageForAndroidPay) return {payTypes: payTypesOutsideAppStore, authorityList: ['thirdPayment'], ...checks}
  if (isForceAndroidPayInIOS) return {payTypes: payTypesOutsideAppStore, authorityList: ['iosSupportThird'], ...checks}
  return {payTypes: [...payTypesOutsideAppStore, PayType.APPLE_PAY], ...checks}
}
