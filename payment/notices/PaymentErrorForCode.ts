import type {ErrorMiddleware} from '../pipeline/PaymentMiddleware'
import {showErrorCode} from './showErrorCode'

/** Error middleware that explains the server's error code to the user. */
export const PaymentErrorForCode: ErrorMiddleware = async (config, error, next) => {
  try {
    showErrorCode({config, error})
  } finally {
    await next()
  }
}
