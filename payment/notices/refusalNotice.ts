import {getRefusalReason, type RefusalReason} from '../core/orderRefusal'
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

const overseaNotices: Record<RefusalReason, (words: NoticeKeys) => RefusalNotice> = {
  unfinished: ({title, unfinished, details, cancel}) => ({
    title,
    content: unfinished,
    confirm: details,
    cancel,
    opens: 'order',
  }),
  subscribed: ({title, subscribed, details, cancel}) => ({
    title,
    content: subscribed,
    confirm: details,
    cancel,
    opens: 'plan',
  }),
  expired: ({title, ok}) => ({title, content: 'good.expireGood', confirm: ok}),
  checkPayment: ({title, ok}) => ({title, content: 'response.error.13409', confirm: ok}),
  alreadyPaid: () => ({toast: 'response.error.13408', opens: 'order'}),
  renewing: ({title, renewing, ok}) => ({title, content: renewing, confirm: ok}),
  trialRunning: ({title, ok}) => ({title, content: 'cloudStorageDetail.freeStrategy.alreadyUsed', confirm: ok}),
  tooOften: () => ({toast: 'response.error.12101'}),
  failed: () => ({toast: 'error.operateFail'}),
}

export const getRefusalNotice = (code: unknown, projectType: ProjectType = 'Base'): RefusalNotice =>
  overseaNotices[getRefusalReason(code)](keysByProjectType[projectType] ?? defaultKeys)

/** Returns a message only for refusals that the mainland screens don't explain themselves. */
export function getMainlandNotice(code: unknown): RefusalNotice | undefined {
  if (code === 15115) return {toast: 'guard_automatic_renewal_tip'}
  return code === 13488 ? {toast: 'response.error.13408'} : undefined
}
