import {string2bool} from '../core/devices'

/** What a result tells of. */
export type ResultType = 'pay' | 'upgrade' | 'downgrade' | 'free' | 'card' | 'iosModifyDiffLevel'

interface Told {
  type?: unknown
  buyType?: unknown
  isFree?: unknown
  isUpgrade?: unknown
}

/** The checkout names it, or what was bought does. Flags come as booleans or as their texts. */
export function payResultType({type, buyType, isFree, isUpgrade}: Told): ResultType {
  if (type) return type as ResultType
  if (buyType === 'downgrade' || buyType === 'upgrade') return buyType
  if (buyType === 'buy') return 'pay'
  if (string2bool(isUpgrade)) return 'upgrade'
  return string2bool(isFree) ? 'free' : 'pay'
}
