import {reportError} from '@app/runtime/errors/reportError'
import {recordOf} from '@app/runtime/read/recordOf'
import {payBridge} from '../core/payBridge'
import {paymentApi} from '../core/paymentApi'
import {sendPaymentErrorLog} from '../core/paymentLog'
import {validWxPay} from '../core/providerOf'
import type {CreatedPayment, PaymentAdapter, PaymentConfig, PaymentOrderInfo} from '../core/types'
import {checked} from './checked'
import {appOpens, payInApp} from './mainlandNotices'
import {hasAppFor, notInstalled} from './paymentApp'

/** Fetches the contract type of an auto-renewing plan, which depends on the offer. List entries may be JSON strings. */
async function contractFormOf(orderId: string): Promise<unknown> {
  const order = await paymentApi.getOrderDetail({orderId})
  const items = [order?.itemList].flat().map(recordOf)
  const goodsId = items.find(item => item?.itemType === 'product')?.goodsId
  const answer = await paymentApi.GetWxTemplateByGoodsIds({goodsIds: [goodsId]})
  const templates = [answer?.list].flat().map(recordOf)
  const template = templates.find(entry => entry && entry.goodsId === goodsId)
  if (!template) throw 'no wxtemplateInfo'
  return template.type
}

async function signContract(config: PaymentConfig, orderInfo: PaymentOrderInfo, payment: CreatedPayment) {
  const form = await contractFormOf(config.orderId)
  const {preEntrustWebId, miniprogramUsername, miniprogramPath} = recordOf(payment.html) ?? {}
  if (form !== 'DEFAULT' && form !== 'WXLaunchMiniProgram') throw `no adapt wxtemplateType ${form}`

  if (form === 'WXLaunchMiniProgram') {
    if (miniprogramUsername || miniprogramPath) {
      const path = encodeURIComponent(String(miniprogramPath ?? ''))
      payBridge.wechatRenewalNew({userName: miniprogramUsername, path, miniprogramType: 0}).catch(reportError)
      return
    }
    const paymentInfo = {orderInfo, configInfo: config, payInfo: payment}
    sendPaymentErrorLog({paymentError: 'newWxtemplate use old func', paymentInfo})
  }
  payBridge.wechatRenewal({entrustwebId: preEntrustWebId}).catch(reportError)
}

export class WechatPaymentAdapter implements PaymentAdapter {
  async valid({payAppId}: PaymentConfig) {
    const hasApp = await hasAppFor('weixin://')
    return checked(validWxPay(payAppId), !hasApp && notInstalled)
  }

  async openPay(config: PaymentConfig, orderInfo: PaymentOrderInfo, payment: CreatedPayment) {
    if (orderInfo.isRenew) await signContract(config, orderInfo, payment)
    else payInApp('WXPay', config, orderInfo, payment)
    await appOpens()
  }
}
