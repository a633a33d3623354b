import type {Phone} from '../createPhone'
import {charge} from '../payment/ledger'
import {openPaymentUrl} from '../payment/openPaymentUrl'
import {parseQuery} from '../payment/returnLink'
import {showPaymentPage} from '../payment/showPaymentPage'
import type {Operation} from './types'

/** Shows the payment page that the host app's payment SDK opens for Alipay or WeChat Pay. */
const payWithAlipayOrWeChat: Operation = ({payChannel = '', payInfo = '', sessionId}, {phone}) => {
  const isAlipay = payChannel === 'Alipay'
  const order = atob(payInfo)
  const orderNo = parseQuery(order).out_trade_no ?? ''
  // The event spells Alipay differently from the call.
  const type = isAlipay ? 'AliPay' : payChannel
  const sendResult = (state: string) => phone.send('ADD_SERVICE_NOTICE', {type, sessionId, state})
  showPaymentPage(phone, {
    title: isAlipay ? 'Alipay' : 'WeChat Pay',
    params: {order},
    choices: {
      async Pay() {
        await charge(phone, orderNo)
        sendResult('success')
      },
      Fail: () => sendResult('fail'),
      Cancel: () => sendResult('cancel'),
    },
  })
}

/** Shows WeChat Pay's contract page for a renewing plan. The app isn't notified of the outcome. */
const showContractPage = (phone: Phone, orderNo: string) =>
  showPaymentPage(phone, {
    title: 'WeChat Pay: Subscription contract',
    params: {orderNo},
    choices: {
      'Sign and pay': () => charge(phone, orderNo),
      Decline() {},
    },
  })

/** Opens a web page, or the simulated payment page if the URL belongs to one. */
const openWebPage: Operation = (params, {phone}) => {
  const isPaymentPage = openPaymentUrl(phone, params.url ?? '')
  if (!isPaymentPage) phone.showHostPage('Web page', params)
}

/** Opens a WeChat mini program. With an order number, it's the one for signing the contract of a renewing plan. */
const openMiniProgram: Operation = (params, {phone}) => {
  const {orderNo} = parseQuery(params.path ?? '')
  if (orderNo) showContractPage(phone, orderNo)
  else phone.showHostPage('Mini program', params)
}

export const payments: Record<string, Operation> = {
  'common/pay': payWithAlipayOrWeChat,
  // The simulated server uses the order number as the ID of the contract.
  'common/wechatRenewal': ({entrustwebId = ''}, {phone}) => showContractPage(phone, entrustwebId),
  'common/WXOpenMiniProgram': openMiniProgram,
  'common/webview': openWebPage,
  'common/pushWebviewContainer': openWebPage,
}
