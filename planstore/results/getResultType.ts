import {string2bool} from '../core/devices'

/** Kind of purchase or plan change that a result screen reports. */
export type ResultType = 'pay' | 'upgrade' | 'downgrade' | 'free' | 'card' | 'iosModifyDiffLevel'

interface ResultTypeParams {
  type?: unknown
  buyType?: unknown
  isFree?: unknown
  isUpgrade?: unknown
}

/**
 * Returns the result type given by the checkout, or derives it from what was bought. Flags can be booleans or strings.
 */
export function getResultType({type, buyType, isFree, isUpgrade}: ResultTypeParams): ResultType {
  if (type) return type as ResultType
  if (buyType === 'downgrade' || buyType === 'upgrade') return buyType
  if (buyType === 'buy') return 'pay'
  if (string2bool(isUpgrade)) return 'upgrade'
  return string2bool(isFree) ? 'free' : 'pay'
}

type PlanChangeType = Extract<ResultType, 'upgrade' | 'downgrade' | 'iosModifyDiffLevel'>

/** Whether a payment changed an existing plan instead of buying a new one. */
export const isPlanChange = (type: ResultType): type is PlanChangeType =>
  type === 'upgrade' || type === 'downgrade' || type === 'iosModifyDiffLevel'
