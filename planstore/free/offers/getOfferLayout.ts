import {isYearlyPlan} from '../../core/goods/durations'
import {isTrial, type Offer} from '../types'

export const hasSingleDuration = (offers: readonly Offer[]): boolean =>
  new Set(offers.map(({serviceTime}) => serviceTime)).size === 1

const layoutsByTestGroup: Record<string, 'row' | 'column'> = {release_group1: 'row', release_group2: 'column'}

/** Chooses the layout of the offers. Some A/B test groups get a layout that features a yearly first offer. */
export function getOfferLayout(offers: readonly Offer[], displayType = ''): 'standard' | 'row' | 'column' {
  const [first] = offers
  const canFeature =
    first && offers.length > 1 && isTrial(first) && !hasSingleDuration(offers) && isYearlyPlan(first.serviceTime)
  return (canFeature && layoutsByTestGroup[displayType]) || 'standard'
}
