import {reportError} from '@app/runtime/errors/reportError'
import {markReported} from '@app/runtime/errors/reported'
import {recordOf} from '@app/runtime/read/recordOf'
import {PaymentLibConfig} from '../core/PaymentLibConfig'
import {sendPaymentErrorLog} from '../core/paymentLog'
import type {CreatedPayment, PaymentConfig, PaymentOrderInfo, PaymentRequest} from '../core/types'
import {payOrder} from './payOrder'
import {type Link, runChain} from './runChain'

/** Middleware that runs before the payment is created. It can only stop the payment by throwing. */
export type BeforeCreatePayment = Link<[config: PaymentConfig]>
/** Middleware that tells the user about a failed payment and passes the failure on by calling `next`. */
export type ErrorMiddleware = Link<[config: PaymentConfig, error: unknown]>

function add<T>(links: T[], link: T) {
  if (typeof link !== 'function') throw new Error('Middleware must be a function!')
  links.push(link)
}

/** Pays one order that already exists on the server. */
export class PaymentMiddleware {
  beforeCreatePaymentMiddlewares: BeforeCreatePayment[] = []
  errorMiddlewares: ErrorMiddleware[] = []
  config: Partial<PaymentConfig> = {}
  orderInfo: PaymentOrderInfo = {}
  paymentInfo: CreatedPayment = {}

  beforeCreatePayment(link: BeforeCreatePayment): this {
    add(this.beforeCreatePaymentMiddlewares, link)
    return this
  }

  errorHandle(link: ErrorMiddleware): this {
    add(this.errorMiddlewares, link)
    return this
  }

  /** Runs the error middlewares, which inform the user, then logs the failure, even if one of them throws. */
  async error(failure: unknown): Promise<void> {
    const {config, orderInfo, paymentInfo} = this
    await runChain(this.errorMiddlewares, config as PaymentConfig, failure).catch(reportError)
    const record = failure instanceof Error ? undefined : recordOf(failure)
    sendPaymentErrorLog({
      ...(record ?? {paymentError: failure}),
      paymentInfo: {payInfo: paymentInfo, orderInfo, configInfo: config},
    })
  }

  /**
   * Resolves once the order is handed over to the payment provider or the buyer's form, or, for the App Store, with the
   * purchase notice. The order may still be unpaid: only the server knows, so call `checkPayResult`. Rejects at once
   * with the failure that the error middlewares receive.
   */
  async run(request: PaymentRequest): Promise<unknown> {
    const {config, orderInfo} = request
    Object.assign(this, {config, orderInfo})
    const {environment, nativePrefix, projectInfo} = config
    if (environment) PaymentLibConfig.environment = environment
    if (nativePrefix) PaymentLibConfig.nativePrefix = nativePrefix
    if (projectInfo) PaymentLibConfig.projectInfo = projectInfo
    try {
      return await payOrder(request, {
        beforeCreate: config => runChain(this.beforeCreatePaymentMiddlewares, config),
        created: payment => {
          this.paymentInfo = payment
        },
      })
    } catch (failure) {
      void this.error(failure)
      // `error` logs the failure, so callers shouldn't report it again.
      markReported(failure)
      throw failure
    }
  }
}
