import {type RefusalNotice, refusalNotice} from '@app/payment/notices/refusalNotice'

/** Payment steps name their failures by words. */
const words: Record<string, string> = {
  noMoMopayAPP: 'momopay.uninstall',
  notSupportApplePay: 'kolvetra.strategy.pay.low',
}

/** What a failed order or payment tells the user, by its code, as keys of the plan store's texts. */
export function payFailureNotice(code: unknown, isOEM: boolean): RefusalNotice {
  const toast = words[String(code)]
  if (toast) return {toast}
  const notice = refusalNotice(code, isOEM ? 'OEM' : 'Base')
  return isOEM && 'title' in notice && notice.opens === 'order' ? {...notice, title: ''} : notice
}
