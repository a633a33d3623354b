import type {ProjectType} from '@app/payment/core/types'
import {getRefusalNotice, type RefusalNotice} from '@app/payment/notices/refusalNotice'
import {NO_RESPONSE} from '../../../core/request'

/** Toasts for errors that only occur with the plan store's orders. Errors of payment steps have strings as codes. */
const toasts = new Map<unknown, string>([
  [NO_RESPONSE, 'vasGoods:cloud_network_anomaly_toast'],
  ['noMoMopayAPP', 'momopay.uninstall'],
  ['notSupportApplePay', 'kolvetra.strategy.pay.low'],
  [12100, 'vasGoods:service_add_on_cannot_purchase_toast'],
  [13565, 'vasGoods:service_modify_cloud_downgrade_failed_to_modify_toast'],
  [13566, 'vasGoods:service_modify_cloud_downgrade_plan_nofound_toast'],
])

/**
 * Returns the notice for the error code of a refused order or payment, as translation keys. Some editions have their
 * own texts.
 */
export function getOrderRefusalNotice(code: unknown, edition: ProjectType): RefusalNotice {
  const toast = toasts.get(code)
  if (toast) return {toast}
  const notice = getRefusalNotice(code, edition)
  // The OEM edition shows unfinished orders without a title.
  if (edition === 'OEM' && 'title' in notice && notice.opens === 'order') return {...notice, title: ''}
  return notice
}
