import {t} from '@app/runtime/i18n/t'

const NAMESPACE = 'businessUi:'

/** Returns a translation that the plan store shares with other services. The key may include the namespace. */
export const businessText = (key: string, params?: Record<string, unknown>): string =>
  t(key.includes(NAMESPACE) ? key : NAMESPACE + key, params)
