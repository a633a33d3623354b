import {translation} from './translation'

/** A text in the app's language, which is chosen before the first screen draws. A key without a text shows as itself. */
export const t = (key: string, params?: Record<string, unknown>): string => translation.t(key, params)
