import {getRefusalReason} from '../core/orderRefusal'
import type {ProjectType} from '../core/types'

/**
 * Message for a refused order or payment, as translation keys. `opens` names the page that opens on confirm, or along
 * with the toast.
 */
export type RefusalNotice =
  | {toast: string; opens?: 'order'}
  | {title: string; content: string; confirm: string; cancel?: string; opens?: 'order' | 'plan'}

type NoticeKeys = Record<'title' | 'cancel' | 'ok' | 'details' | 'unfinished' | 'subscribed' | 'renewing', string>

const defaultKeys: NoticeKeys = {
  title: 'commont.tip.text',
  cancel: 'button.cancel',
  ok: 'button.ok',
  details: 'message_message_godetail',
  unfinished: 'service_subscribe_unfinished_order_popup',
  subscribed: 'service_subscribe_already_in_subscription',
  renewing: 'good.autoRenewInfo',
}
const keysByProjectType: Record<ProjectType, NoticeKeys> = {
  Base: defaultKeys,
  OEM: {...defaultKeys, unfinished: 'good.unclosedOrder'},
  Kolvetra: {
    title: 'kolvetra.cloudStorageDetail.renew.cancelTitle',
    cancel: 'kolvetra.button.cancel',
    ok: 'kolvetra.button.ok',
    details: 'kolvetra.button.detail',
    unfinished: 'kolvetra.response.error.13408',
    subscribed: 'kolvetra.goods.buy.repeat',
    renewing: 'kolvetra.cloudStorageDetail.giftCard.toast.renewalOn',
  },
}

export function getRefusalNotice(code: unknown, projectType: ProjectType = 'Base'): RefusalNotice {
  const {title, cancel, ok, details, unfinished, subscribed, renewing} = keysByProjectType[projectType] ?? defaultKeys
  switch (getRefusalReason(code)) {
    case 'unfinished':
      return {title, content: unfinished, confirm: details, cancel, opens: 'order'}
    case 'subscribed':
      return {title, content: subscribed, confirm: details, cancel, opens: 'plan'}
    case 'expired':
      return {title, content: 'good.expireGood', confirm: ok}
    case 'checkPayment':
      return {title, content: 'response.error.13409', confirm: ok}
    case 'alreadyPaid':
      return {toast: 'response.error.13408', opens: 'order'}
    case 'renewing':
      return {title, content: renewing, confirm: ok}
    case 'trialRunning':
      return {title, content: 'cloudStorageDetail.freeStrategy.alreadyUsed', confirm: ok}
    case 'tooOften':
      return {toast: 'response.error.12101'}
    case 'failed':
      return {toast: 'error.operateFail'}
  }
}

// Error codes of the mainland edition.
const WECHAT_RENEWAL_UNAVAILABLE = 15115
const MAINLAND_ALREADY_PAID = 13488

/** Returns a message only for refusals that the mainland screens don't explain themselves. */
export function getMainlandNotice(code: unknown): RefusalNotice | undefined {
  if (code === WECHAT_RENEWAL_UNAVAILABLE) return {toast: 'guard_automatic_renewal_tip'}
  if (code === MAINLAND_ALREADY_PAID) return {toast: 'response.error.13408'}
  return undefined
}
