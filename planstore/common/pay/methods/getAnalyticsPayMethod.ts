import {PayType} from '../../../core/goods/types'

const names: Record<string, string> = {
  [PayType.PAYPAL_PAY]: 'vPaypalSubscribe',
  [PayType.STRIPE_PAY]: 'vStripeSubscribe',
  [PayType.APPLE_PAY]: 'vApplepaySubscribe',
}

/** Returns the analytics name of a payment method, or undefined if it isn't tracked. */
export const getAnalyticsPayMethod = (payAppId: string): string | undefined => names[payAppId]
