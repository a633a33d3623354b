import type {Phone} from '../createPhone'
import {charge} from './ledger'
import {followReturnLink, parseQuery} from './returnLink'
import {showPaymentPage} from './showPaymentPage'

const appNames: Record<string, string> = {momo: 'MoMo', alipays: 'Alipay', weixin: 'WeChat'}
const getAppName = (url: string): string | undefined => appNames[url.split('://')[0] ?? '']

export interface HostLinks {
  canOpen(url: string): boolean
  /** Opens a link. Returns false if the browser should open it instead. */
  open(url: string): boolean
}

/** Creates the phone's link handler, which opens payment apps and follows their links back to the host app. */
export const createHostLinks = (phone: Phone): HostLinks => ({
  canOpen: url => !getAppName(url) || phone.state.settings.paymentApps,
  open(url) {
    const app = getAppName(url)
    if (!app) return followReturnLink(phone, url)
    if (!phone.state.settings.paymentApps) throw new Error(`No app can open ${url}`)
    const {orderNo, returnUrl = '', ...query} = parseQuery(url)
    // Paying and declining return through the same link, which doesn't say whether the user has paid.
    const returnToApp = () => followReturnLink(phone, returnUrl)
    async function pay(order: string) {
      await charge(phone, order)
      returnToApp()
    }
    showPaymentPage(phone, {
      title: app,
      params: {url, orderNo, returnUrl, ...query},
      choices: orderNo ? {Pay: () => pay(orderNo), Decline: returnToApp} : {},
    })
    return true
  },
})
