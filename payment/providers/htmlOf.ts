import type {CreatedPayment} from '../core/types'

/** What the server made for the provider. Without it nothing would open, and the payment must not look handed over. */
export function htmlOf({html}: CreatedPayment): string {
  if (typeof html === 'string' && html) return html
  throw 'the server sent no payment to open'
}
