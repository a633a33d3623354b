import {Post} from './paymentRequest'
import type {CreatedPayment, CreatePaymentRequest, PayStatusAnswer} from './types'

interface PaypalConfirmation {
  orderNo: string
  payAppId: string
  payerId: string
  token: string
  custom: string
  payTypeVersion: 'paypal_v2'
}

const method =
  <Body extends object, Reply>(path: string) =>
  (body?: Body) =>
    Post<Reply | null | undefined>(path, body)

/** The server's methods for payments, each with its answer's data. */
export const paymentApi = {
  getUserInfo: method<object, object>('/user.info.GetUserInfo'),
  createPaymentForMainland: method<CreatePaymentRequest, CreatedPayment>('/order.pay.CreatePayment'),
  createPaymentForOversea: method<CreatePaymentRequest, CreatedPayment>('/strategy.order.CreatePayment'),
  createPaymentForKolvetra: method<CreatePaymentRequest, CreatedPayment>('/vas.order.CreatePayment'),
  getOrderDetail: method<object, PayStatusAnswer>('/order.detail.GetByUserId'),
  getPayResult: method<object, PayStatusAnswer>('/strategy.pay.GetPayResult'),
  getPayResultForKolvetra: method<object, PayStatusAnswer>('/vas.order.GetPayResult'),
  /** PayPal charges only once this has been said. */
  confirmPaypal: method<PaypalConfirmation, object>('/strategy.pay.CloudStoragePaypalConfirm'),
  /** Gives up an order that is not paid. The server takes it also while money is on its way. */
  cancelOrder: method<{orderNo: string}, unknown>('/strategy.order.CloudStorageOrderCancel'),
  /** Has the server look up a purchase of the App Store. */
  getTxOrderInfo: method<{thirdTxnId: string}, object>('/strategy.pay.GetTxOrderInfo'),
  GetSupportVasSwitchConfig: method<{project: unknown; appid: unknown; switchType: string}, {support?: unknown}>(
    '/vas.manage.GetSupportVasSwitchConfig',
  ),
  GetWxTemplateByGoodsIds: method<{goodsIds: unknown[]}, {list?: unknown}>('/goods.info.GetWxTemplateByGoodsIds'),
  getH5Host: method<object, {h5UrlConfig?: {domainAddr?: string}}>('/common.service.GlobalConfigGet'),
  CloudStorageOrderDetailGet: method<object, object>('/strategy.order.CloudStorageOrderDetailGet'),
}
