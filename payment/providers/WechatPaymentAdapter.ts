import {reportError} from '@app/runtime/errors/reportError'
import {toRecord} from '@app/runtime/parse/toRecord'
import {APP_MISSING} from '../core/getPaymentFailure'
import {payBridge} from '../core/payBridge'
import {paymentApi} from '../core/paymentApi'
import {sendPaymentErrorLog} from '../core/paymentLog'
import {validWxPay} from '../core/paymentProviders'
import type {CreatedPayment, PaymentAdapter, PaymentConfig, PaymentOrderInfo} from '../core/types'
import {buildValidationResult} from './buildValidationResult'
import {isAppInstalled} from './isAppInstalled'
import {delayForPaymentApp, payWithHostSdk} from './payWithHostSdk'

/** Fetches the contract type of an auto-renewing plan, which depends on the offer. */
async function fetchContractType(orderId: string): Promise<unknown> {
  const order = await paymentApi.getOrderDetail({orderId})
  const items = [order?.itemList].flat().map(toRecord)
  const goodsId = items.find(item => item?.itemType === 'product')?.goodsId
  const answer = await paymentApi.GetWxTemplateByGoodsIds({goodsIds: [goodsId]})
  const templates = [answer?.list].flat().map(toRecord)
  const template = templates.find(entry => entry && entry.goodsId === goodsId)
  if (!template) throw 'no wxtemplateInfo'
  return template.type
}

async function signContract(config: PaymentConfig, orderInfo: PaymentOrderInfo, payment: CreatedPayment) {
  const contractType = await fetchContractType(config.orderId)
  const {preEntrustWebId, miniprogramUsername, miniprogramPath} = toRecord(payment.html) ?? {}
  if (contractType !== 'DEFAULT' && contractType !== 'WXLaunchMiniProgram')
    throw `no adapt wxtemplateType ${contractType}`

  if (contractType === 'WXLaunchMiniProgram') {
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
    const hasApp = await isAppInstalled('weixin://')
    return buildValidationResult(validWxPay(payAppId), hasApp ? undefined : APP_MISSING)
  }

  async openPay(config: PaymentConfig, orderInfo: PaymentOrderInfo, payment: CreatedPayment) {
    if (orderInfo.isRenew) await signContract(config, orderInfo, payment)
    else payWithHostSdk('WXPay', config, orderInfo, payment)
    await delayForPaymentApp()
  }
}
