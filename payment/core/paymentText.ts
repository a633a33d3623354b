import {t} from '@app/runtime/i18n/t'

const NAMESPACE = 'VasPayment:'

/** Translates a payment text. The key may omit the namespace. */
export const paymentText = (key: string, params?: Record<string, unknown>): string =>
  t(key.startsWith(NAMESPACE) ? key : NAMESPACE + key, params)
