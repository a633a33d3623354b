import type {CreatedPayment} from '../core/types'

/**
 * Returns the link or order data that the server created for the provider. Throws if it is missing, so that the payment
 * doesn't count as handed over.
 */
export function getPaymentPayload({html}: CreatedPayment): string {
  if (typeof html === 'string' && html) return html
  throw 'the server returned no payment data'
}
