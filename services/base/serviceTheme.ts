import type {Theme} from '@app/runtime/plugin/types'

/**
 * Theme of the service plug-ins, which stay light even in dark mode. The edition's brand color is applied
 * automatically.
 */
export const serviceTheme: Theme = {mode: 'light'}
