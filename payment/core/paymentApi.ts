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

/** Server methods for payments. Each resolves to the `data` of the response. */
export const paymentApi = {
  getUserInfo: method<object, object>('/user.info.GetUserInfo'),
  createPaymentForMainland: method<CreatePaymentRequest, CreatedPayment>('/order.pay.CreatePayment'),
  createPaymentForOversea: method<CreatePaymentRequest, CreatedPayment>('/strategy.order.CreatePayment'),
  createPaymentForKolvetra: method<CreatePaymentRequest, CreatedPayment>('/vas.order.CreatePayment'),
  getOrderDetail: method<object, PayStatusAnswer>('/order.detail.GetByUserId'),
  getPayResult: method<object, PayStatusAnswer>('/strategy.pay.GetPayResult'),
  getPayResultForKolvetra: method<object, PayStatusAnswer>('/vas.order.GetPayResult'),
  /** Confirms a payment that the user approved in PayPal, which only charges after this. */
  confirmPaypal: method<PaypalConfirmation, object>('/strategy.pay.CloudStoragePaypalConfirm'),
  /** Cancels an unpaid order. The server accepts this even while a payment is in progress. */
  cancelOrder: method<{orderNo: string}, unknown>('/strategy.order.CloudStorageOrderCancel'),
  /** Makes the server look up an App Store purchase. */
  getTxOrderInfo: method<{thirdTxnId: string}, object>('/strategy.pay.GetTxOrderInfo'),
  GetSupportVasSwitchConfig: method<{project: unknown; appid: unknown; switchType: string}, {support?: unknown}>(
    '/vas.manage.GetSupportVasSwitchConfig',
  ),
  GetWxTemplateByGoodsIds: method<{goodsIds: unknown[]}, {list?: unknown}>('/goods.info.GetWxTemplateByGoodsIds'),
  getH5Host: method<object, {h5UrlConfig?: {domainAddr?: string}}>('/common.service.GlobalConfigGet'),
  CloudStorageOrderDetailGet: method<object, object>('/strategy.order.CloudStorageOrderDetailGet'),
}
