import {protectModuleConfig} from '../core/settings/config'

/** Returns the analytics ID of an element on the result screen. */
export const getResultElementId = (name: string): string => `${protectModuleConfig.chargeType}_${name}`
