import type {Phone} from '../createPhone'
import {charge} from './ledger'
import {offerChoices} from './offerChoices'
import {followReturnLink, queryOf} from './returnLink'

const apps: Record<string, string> = {momo: 'MoMo', alipays: 'Alipay', weixin: 'WeChat'}
const appOf = (url: string): string | undefined => apps[url.split('://')[0] ?? '']

export interface HostLinks {
  canOpen(url: string): boolean
  /** Opens a link. Returns false if it belongs in the browser instead. */
  open(url: string): boolean
}

/** Creates the system's link handler, which opens payment apps and leads back into the host app. */
export const hostLinks = (phone: Phone): HostLinks => ({
  canOpen: url => !appOf(url) || phone.state.settings.paymentApps,
  open(url) {
    const app = appOf(url)
    if (!app) return followReturnLink(phone, url)
    if (!phone.state.settings.paymentApps) throw new Error(`No app opens ${url}`)
    const {orderNo, returnUrl = '', ...query} = queryOf(url)
    // Paying and declining return through the same link, which doesn't say whether the user has paid.
    const comeBack = () => followReturnLink(phone, returnUrl)
    const choices: Record<string, () => unknown> = orderNo
      ? {Pay: () => charge(phone, orderNo).then(comeBack), Decline: comeBack}
      : {}
    offerChoices(phone, app, {url, orderNo, returnUrl, ...query}, choices)
    return true
  },
})
