import {markReported} from '@app/runtime/errors/markReported'
import {reportError} from '@app/runtime/errors/reportError'
import {toRecord} from '@app/runtime/parse/toRecord'
import {PaymentLibConfig} from '../core/PaymentLibConfig'
import {sendPaymentErrorLog} from '../core/paymentLog'
import type {CreatedPayment, PaymentConfig, PaymentOrderInfo, PaymentRequest} from '../core/types'
import {payOrder} from './payOrder'
import {type Middleware, runMiddlewares} from './runMiddlewares'

/** Middleware that runs before the payment is created. It can only stop the payment by throwing. */
export type BeforeCreatePayment = Middleware<[config: PaymentConfig]>
/** Middleware that tells the user about a failed payment, and calls `next` to run the following middleware. */
export type ErrorMiddleware = Middleware<[config: PaymentConfig, error: unknown]>

function add<T>(middlewares: T[], middleware: T) {
  if (typeof middleware !== 'function') throw new Error('Middleware must be a function!')
  middlewares.push(middleware)
}

function updateLibraryConfig({environment, nativePrefix, projectInfo}: PaymentConfig) {
  if (environment) PaymentLibConfig.environment = environment
  if (nativePrefix) PaymentLibConfig.nativePrefix = nativePrefix
  if (projectInfo) PaymentLibConfig.projectInfo = projectInfo
}

/** Payment of a single existing order, which callers can extend with middlewares. */
export class PaymentMiddleware {
  beforeCreatePaymentMiddlewares: BeforeCreatePayment[] = []
  errorMiddlewares: ErrorMiddleware[] = []
  config: Partial<PaymentConfig> = {}
  orderInfo: PaymentOrderInfo = {}
  paymentInfo: CreatedPayment = {}

  beforeCreatePayment(middleware: BeforeCreatePayment): this {
    add(this.beforeCreatePaymentMiddlewares, middleware)
    return this
  }

  errorHandle(middleware: ErrorMiddleware): this {
    add(this.errorMiddlewares, middleware)
    return this
  }

  /** Runs the error middlewares, which inform the user, then logs the failure, even if one of them throws. */
  async error(failure: unknown): Promise<void> {
    const {config, orderInfo, paymentInfo} = this
    await runMiddlewares(this.errorMiddlewares, config as PaymentConfig, failure).catch(reportError)
    // Spreading an `Error` would lose its message.
    const record = failure instanceof Error ? undefined : toRecord(failure)
    const failureFields = record ?? {paymentError: failure}
    sendPaymentErrorLog({
      ...failureFields,
      paymentInfo: {payInfo: paymentInfo, orderInfo, configInfo: config},
    })
  }

  /**
   * Starts the payment. Resolves once the payment provider or the buyer's form has taken over, or the user has
   * completed or left an App Store purchase. The order may still be unpaid then, so call `checkPayResult`. If the
   * payment fails, rejects without waiting for the error middlewares.
   */
  async run(request: PaymentRequest): Promise<unknown> {
    this.config = request.config
    this.orderInfo = request.orderInfo
    updateLibraryConfig(request.config)
    try {
      return await payOrder(request, {
        beforeCreate: config => runMiddlewares(this.beforeCreatePaymentMiddlewares, config),
        onCreated: payment => {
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
