import type {Phone} from '../createPhone'
import {charge} from './ledger'
import {offerChoices} from './offerChoices'
import {followReturnLink, queryOf, tellInLink} from './returnLink'

/** The makers' pay centre, which takes cards. It comes back with its verdict and all that it was opened with. */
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

/** PayPal charges nothing by itself: the makers' cloud does, once the result page confirms the approval. */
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

/** Shows the pay page that a web address belongs to; false when it is another page. */
export function openPayPage(phone: Phone, url: string): boolean {
  // Its way back may lead through the pay centre.
  const isPayPal = url.includes('/pages/paypal?')
  const isCentre = /payCenter/i.test(url) && !url.includes('toH5type=change')
  if (isPayPal) openPayPal(phone, url)
  else if (isCentre) openPayCentre(phone, url)
  else return false
  return true
}
