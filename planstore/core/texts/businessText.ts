import {t} from '@app/runtime/i18n/t'

const NAMESPACE = 'businessUi:'

/** A text that the plan store shares with other services, by its key with or without the namespace. */
export const businessText = (key: string, params?: Record<string, unknown>): string =>
  t(key.includes(NAMESPACE) ? key : NAMESPACE + key, params)
