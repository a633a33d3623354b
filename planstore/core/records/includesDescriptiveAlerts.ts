import {RightsKey} from './types'

/** Whether a plan's rights include descriptive alerts. The server doesn't always send their key in the same case. */
export const includesDescriptiveAlerts = (rights: readonly string[]): boolean =>
  rights.some(right => right.toLowerCase() === RightsKey.descriptiveAlert.toLowerCase())
