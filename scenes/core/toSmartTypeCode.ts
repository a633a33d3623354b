import type {SmartType} from './types'

/** Returns the server's number for a type of scene: 1 for manual scenes, 2 for automations. */
export const toSmartTypeCode = (smartType: SmartType | undefined): 1 | 2 => (smartType === 'scene' ? 1 : 2)
