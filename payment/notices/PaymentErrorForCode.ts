import type {ErrorMiddleware} from '../pipeline/PaymentMiddleware'
import {showErrorCode} from './showErrorCode'

/** Explains a refusal of the server. */
export const PaymentErrorForCode: ErrorMiddleware = async (config, error, next) => {
  try {
    showErrorCode({config, error})
  } finally {
    await next()
  }
}
