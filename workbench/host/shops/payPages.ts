import type {Phone} from '../createPhone'
import {charge} from './ledger'
import {offerChoices} from './offerChoices'
import {followReturnLink, queryOf, tellInLink} from './returnLink'

/**
 * Shows the payment center for card payments. It returns to the component named in the URL, with the result and all of
 * the URL's parameters.
 */
function openPayCentre(phone: Phone, url: string) {
  const query = queryOf(url)
  const {payOrderNo = '', moduleKey = '', moduleName = ''} = query
  const comeBack = (result: string) => phone.open({module: moduleKey, component: moduleName, ext: {...query, result}})
  offerChoices(phone, 'Pay by card', query, {
    Pay: async () => {
      await charge(phone, payOrderNo)
      comeBack('success')
    },
    'Pay, not delivered': async () => {
      await charge(phone, payOrderNo, 'never')
      comeBack('unship')
    },
    Decline: () => comeBack('fail'),
  })
}

/**
 * Shows PayPal's page, where the user only approves the payment. The server charges it once the result page confirms
 * the approval.
 */
function openPayPal(phone: Phone, url: string) {
  const {orderNo = '', returnUrl = '', cancelUrl = ''} = queryOf(url)
  const approval = {PayerID: 'ROBIN1', token: `EC-${orderNo}`, custom: orderNo}
  offerChoices(
    phone,
    'PayPal',
    {orderNo, returnUrl, cancelUrl},
    {
      Approve: () => followReturnLink(phone, tellInLink(returnUrl, approval)),
      Cancel: () => followReturnLink(phone, cancelUrl),
    },
  )
}

/** Shows the payment page that a URL belongs to. Returns false if the URL is for another kind of page. */
export function openPayPage(phone: Phone, url: string): boolean {
  // Check for PayPal first, because its return URL may contain the address of the payment center.
  const isPayPal = url.includes('/pages/paypal?')
  const isCentre = /payCenter/i.test(url) && !url.includes('toH5type=change')
  if (isPayPal) openPayPal(phone, url)
  else if (isCentre) openPayCentre(phone, url)
  else return false
  return true
}
