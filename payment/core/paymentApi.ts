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

const createMethod =
  <Body extends object, Reply>(path: string) =>
  (body?: Body) =>
    Post<Reply | null | undefined>(path, body)

/** Server methods for payments. Each resolves to the `data` of the response. */
export const paymentApi = {
  getUserInfo: createMethod<object, object>('/user.info.GetUserInfo'),
  createPaymentForMainland: createMethod<CreatePaymentRequest, CreatedPayment>('/order.pay.CreatePayment'),
  createPaymentForOversea: createMethod<CreatePaymentRequest, CreatedPayment>('/strategy.order.CreatePayment'),
  createPaymentForKolvetra: createMethod<CreatePaymentRequest, CreatedPayment>('/vas.order.CreatePayment'),
  getOrderDetail: createMethod<object, PayStatusAnswer>('/order.detail.GetByUserId'),
  getPayResult: createMethod<object, PayStatusAnswer>('/strategy.pay.GetPayResult'),
  getPayResultForKolvetra: createMethod<object, PayStatusAnswer>('/vas.order.GetPayResult'),
  /** Confirms a payment that the user approved in PayPal, which only charges after this. */
  confirmPaypal: createMethod<PaypalConfirmation, object>('/strategy.pay.CloudStoragePaypalConfirm'),
  /** Cancels an unpaid order. The server accepts this even while a payment is in progress. */
  cancelOrder: createMethod<{orderNo: string}, unknown>('/strategy.order.CloudStorageOrderCancel'),
  /** Makes the server look up an App Store purchase. */
  getTxOrderInfo: createMethod<{thirdTxnId: string}, object>('/strategy.pay.GetTxOrderInfo'),
  GetSupportVasSwitchConfig: createMethod<{project: unknown; appid: unknown; switchType: string}, {support?: unknown}>(
    '/vas.manage.GetSupportVasSwitchConfig',
  ),
  GetWxTemplateByGoodsIds: createMethod<{goodsIds: unknown[]}, {list?: unknown}>('/goods.info.GetWxTemplateByGoodsIds'),
  getH5Host: createMethod<object, {h5UrlConfig?: {domainAddr?: string}}>('/common.service.GlobalConfigGet'),
  CloudStorageOrderDetailGet: createMethod<object, object>('/strategy.order.CloudStorageOrderDetailGet'),
}
