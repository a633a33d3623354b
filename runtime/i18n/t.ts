import {translation} from './translation'

/**
 * Translates a key into the app's language, which is set before the first screen renders. Returns the key if there is
 * no translation.
 */
export const t = (key: string, params?: Record<string, unknown>): string => translation.t(key, params)
