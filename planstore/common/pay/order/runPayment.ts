import type {ApplePromotion, KolvetraInfo} from '@app/payment/core/types'
import {kolvetraInfoFor} from '@app/payment/customer/customerRoutes'
import {PaymentErrorForCode} from '@app/payment/notices/PaymentErrorForCode'
import {PaymentErrorForPayType} from '@app/payment/notices/PaymentErrorForPayType'
import {PaymentMiddleware} from '@app/payment/pipeline/PaymentMiddleware'
import {edition} from '@app/runtime/edition'
import {settings} from '@app/runtime/settings'
import {protectModuleConfig} from '../../../core/config'
import type {Container} from '../../../core/containers'
import {isOEM} from '../../../core/editionSwitches'
import {gradeName} from '../../../core/goods/gradeName'
import {isPartner} from '../../../core/goods/specs'
import {type Goods, PayType} from '../../../core/goods/types'
import type {CreatedOrder} from '../../../core/services/orders'

interface Payment {
  order: CreatedOrder
  payAppId: string
  goods: Goods
  /** For the page that the payment ends on. */
  returnTo: Record<string, unknown>
  /** The selling page's name in the error log. */
  screen: string
  openPlan(strategyId?: string): void
  /** The caller tells the user what a refusal means. */
  explainsRefusals?: boolean
  /** Another page than this plug-in's own result page. */
  resultPage?: {moduleKey: string; moduleName: string} | undefined
  /** What else the server has to know of the payment. */
  payment?: {authorityList?: string[]; checkList?: string[]; operateNo?: string | undefined}
}

/** Hands an order to its provider. */
export function runPayment(payment: Payment, {navigation}: Container): Promise<unknown> {
  const {order, payAppId, goods, returnTo, screen, openPlan, resultPage, payment: createPaymentProps} = payment
  const {moduleKey, appleFlag, v_service_type} = protectModuleConfig
  const {appCode, project, brandName} = edition.config
  const middleware = new PaymentMiddleware()
  if (!payment.explainsRefusals) middleware.errorHandle(PaymentErrorForCode)
  return middleware.errorHandle(PaymentErrorForPayType).run({
    config: {
      orderId: order.orderNo,
      payAppId,
      environment: 'oversea',
      itemName: gradeName(goods.grade),
      returnRnInfo: {moduleKey, moduleName: 'vipStrategyPayResult', ...resultPage, props: returnTo},
      createPaymentProps,
      payTypeVersion: payAppId === PayType.PAYPAL_PAY ? 'paypal_v2' : undefined,
      appleFlag,
      projectInfo: {projectType: isOEM ? 'OEM' : edition.projectType, appCode, project, brandName},
      errorTrackInfo: {v_screen_name: screen},
      ToStrategyDetail: openPlan,
      kolvetraInfo: isPartner ? kolvetraInfoFor(navigation as KolvetraInfo['navigation'], v_service_type) : undefined,
    },
    orderInfo: {
      isRenew: goods.renewFlag === 'renew',
      appleGoodsId: goods.appleGoodsNo,
      num: 1,
      ApplePromotion: order.appleSign as ApplePromotion | undefined,
      ApplePromotionDecryptKey: settings.planStoreWord,
    },
  })
}
