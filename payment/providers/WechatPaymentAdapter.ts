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

export class WechatPaymentAdapter implements PaymentAdapter {
  async valid({payAppId}: PaymentConfig) {
    const hasApp = await isAppInstalled('weixin://')
    return buildValidationResult(validWxPay(payAppId), hasApp ? undefined : APP_MISSING)
  }

  async openPay(config: PaymentConfig, orderInfo: PaymentOrderInfo, payment: CreatedPayment) {
    if (orderInfo.isRenew) await signContract(config, orderInfo, payment)
    else payWithHostSdk('WXPay', {config, orderInfo, payment})
    await delayForPaymentApp()
  }
}

/**
 * Opens WeChat to sign the contract of an auto-renewing plan. Don't change the texts that are thrown or logged here, as
 * they identify the cause in the error log.
 */
async function signContract(config: PaymentConfig, orderInfo: PaymentOrderInfo, payment: CreatedPayment) {
  const contractType = await fetchContractType(config.orderId)
  const {preEntrustWebId, miniprogramUsername, miniprogramPath} = toRecord(payment.html) ?? {}
  const openContract = () => payBridge.wechatRenewal({entrustwebId: preEntrustWebId}).catch(reportError)

  if (contractType === 'DEFAULT') {
    openContract()
    return
  }
  if (contractType !== 'WXLaunchMiniProgram') throw `no adapt wxtemplateType ${contractType}`
  if (miniprogramUsername || miniprogramPath) {
    const path = encodeURIComponent(String(miniprogramPath ?? ''))
    payBridge.wechatRenewalNew({userName: miniprogramUsername, path, miniprogramType: 0}).catch(reportError)
  } else {
    // The server has sent no mini program, so open the contract as for the default type.
    const paymentInfo = {orderInfo, configInfo: config, payInfo: payment}
    sendPaymentErrorLog({paymentError: 'newWxtemplate use old func', paymentInfo})
    openContract()
  }
}

/** Fetches the contract type of an auto-renewing plan, which depends on the offer. */
async function fetchContractType(orderId: string): Promise<unknown> {
  const order = await paymentApi.getOrderDetail({orderId})
  const product = toRecordList(order?.itemList).find(({itemType}) => itemType === 'product')
  const goodsId = product?.goodsId
  const answer = await paymentApi.GetWxTemplateByGoodsIds({goodsIds: [goodsId]})
  const template = toRecordList(answer?.list).find(entry => entry.goodsId === goodsId)
  if (!template) throw 'no wxtemplateInfo'
  return template.type
}

/** Returns the records in a list. A single record counts as a list of one. */
const toRecordList = (value: unknown): Record<string, unknown>[] =>
  [value]
    .flat()
    .map(toRecord)
    .filter(record => record !== undefined)
