import {isYearlyPlan} from '../../core/goods/durations'
import {isTrial, type Offer} from '../types'

export const sameLength = (offers: readonly Offer[]): boolean =>
  new Set(offers.map(({serviceTime}) => serviceTime)).size === 1

const featured: Record<string, 'row' | 'column'> = {release_group1: 'row', release_group2: 'column'}

/** Chooses the layout of the offers. Some A/B test groups get a layout that features a yearly first offer. */
export function offerLayout(offers: readonly Offer[], displayType = ''): 'standard' | 'row' | 'column' {
  const [first] = offers
  const canFeature =
    first && offers.length > 1 && isTrial(first) && !sameLength(offers) && isYearlyPlan(first.serviceTime)
  return (canFeature && featured[displayType]) || 'standard'
}
