import {t} from '@app/runtime/i18n/t'

const NAMESPACE = 'VasPayment:'

/** A payment text, by its key with or without the namespace. */
export const paymentText = (key: string, params?: Record<string, unknown>): string =>
  t(key.startsWith(NAMESPACE) ? key : NAMESPACE + key, params)
