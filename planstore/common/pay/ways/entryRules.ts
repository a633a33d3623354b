import {PayType} from '../../../core/goods/types'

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
  payTypes: string[]
  authorityList?: string[]
  checkList?: string[]
}

const {APPLE_PAY, ...others} = PayType
const everyOther = Object.values(others)

/** Which ways to pay a page offers, and what it has to say for that. */
export function entryRules({
  isFromMessageForAndroidPay,
  isForceAndroidPayInIOS,
  iosGradeModifyType,
}: EntryRules = {}): Offered {
  const checks = iosGradeModifyType && {checkList: ['appleUpgradeSkip']}
  if (isFromMessageForAndroidPay) return {payTypes: everyOther, authorityList: ['thirdPayment'], ...checks}
  if (isForceAndroidPayInIOS) return {payTypes: everyOther, authorityList: ['iosSupportThird'], ...checks}
  return {payTypes: [...everyOther, APPLE_PAY], ...checks}
}
