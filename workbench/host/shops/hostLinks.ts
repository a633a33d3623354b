import type {Phone} from '../createPhone'
import {charge} from './ledger'
import {offerChoices} from './offerChoices'
import {followReturnLink, queryOf} from './returnLink'

const apps: Record<string, string> = {momo: 'MoMo', alipays: 'Alipay', weixin: 'WeChat'}
const appOf = (url: string): string | undefined => apps[url.split('://')[0] ?? '']

export interface HostLinks {
  canOpen(url: string): boolean
  /** False when the link is for the browser. */
  open(url: string): boolean
}

/** The system's links: to the payment apps, and back into the app. */
export const hostLinks = (phone: Phone): HostLinks => ({
  canOpen: url => !appOf(url) || phone.state.settings.paymentApps,
  open(url) {
    const app = appOf(url)
    if (!app) return followReturnLink(phone, url)
    if (!phone.state.settings.paymentApps) throw new Error(`No app opens ${url}`)
    const {orderNo, returnUrl = '', ...query} = queryOf(url)
    // Both ways lead back: the link does not say whether anything was paid.
    const comeBack = () => followReturnLink(phone, returnUrl)
    const choices: Record<string, () => unknown> = orderNo
      ? {Pay: () => charge(phone, orderNo).then(comeBack), Decline: comeBack}
      : {}
    offerChoices(phone, app, {url, orderNo, returnUrl, ...query}, choices)
    return true
  },
})
