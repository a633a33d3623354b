import {orderRefusal} from '@app/payment/core/orderRefusal'
import {type RefusalNotice, refusalNotice} from '@app/payment/notices/refusalNotice'
import {isPartner} from '../../core/goods/specs'

/** Codes that only the shop's orders know. */
const own: Record<number, string> = {
  12100: 'service_add_on_cannot_purchase_toast',
  13565: 'service_modify_cloud_downgrade_failed_to_modify_toast',
  13566: 'service_modify_cloud_downgrade_plan_nofound_toast',
}

/** What a refused order tells the user, by its code, as keys of the shop's texts. */
export function shopRefusal(code: unknown): RefusalNotice {
  const toast = typeof code === 'number' && own[code]
  if (toast) return {toast}
  const notice = refusalNotice(code, isPartner ? 'Kolvetra' : 'Base')
  return orderRefusal(code) === 'subscribed' && !isPartner
    ? {...notice, content: 'service_ios_upgrade_plan_to_already_exist_plan_popup'}
    : notice
}

/** The ends of the buttons' names in analytics. */
export const refusalButtons = (code: unknown): {confirm: string; cancel?: string} => {
  switch (orderRefusal(code)) {
    case 'unfinished':
      return {confirm: 'hasUnpaidOrderConfirm_8f8b47', cancel: 'hasUnpaidOrderCcancel_7eacfd'}
    case 'subscribed':
      return {confirm: '13551Confirm_19a7a5', cancel: '13551Ccancel_6ee6a4'}
    default:
      return {confirm: `${code}Confirm_20c0d8`}
  }
}
