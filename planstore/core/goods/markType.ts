import {isIos} from '@app/runtime/phone/isAndroid'
import type {Goods} from './types'

/** Returns the name of an offer's discount for analytics. On iOS, only the App Store's own discounts count. */
export function markType(goods?: Pick<Goods, 'iosDiscountType' | 'promoteFlag'>): string {
  if (goods?.iosDiscountType === 'referrals') return 'iOS Referral Promotion'
  if (goods?.iosDiscountType === 'promotional') return 'iOS Normal Promotion'
  return goods?.promoteFlag === '1' && !isIos() ? 'Single write-down' : 'None'
}
