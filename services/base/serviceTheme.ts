import type {Theme} from '@app/runtime/plugin/types'

/** Service plug-ins are light whatever the phone's mode; an edition's own colour follows by itself. */
export const serviceTheme: Theme = {mode: 'light'}
