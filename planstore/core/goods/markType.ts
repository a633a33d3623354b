import {isIos} from '@app/runtime/phone/isAndroid'
import type {Goods} from './types'

/** How analytics calls an offer's special price. On an iPhone only the App Store's own count. */
export function markType(goods?: Pick<Goods, 'iosDiscountType' | 'promoteFlag'>): string {
  if (goods?.iosDiscountType === 'referrals') return 'iOS Referral Promotion'
  if (goods?.iosDiscountType === 'promotional') return 'iOS Normal Promotion'
  return goods?.promoteFlag === '1' && !isIos() ? 'Single write-down' : 'None'
}
