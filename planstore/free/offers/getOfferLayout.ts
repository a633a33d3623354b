import {isYearlyPlan} from '../../core/goods/durations'
import {isTrial, type Offer} from '../types'

export const haveDifferentDurations = (offers: readonly Offer[]): boolean =>
  new Set(offers.map(({serviceTime}) => serviceTime)).size > 1

const layoutsByTestGroup: Record<string, 'row' | 'column'> = {release_group1: 'row', release_group2: 'column'}

/** Chooses the layout of the offers. Some A/B test groups get a layout that features a yearly first offer. */
export function getOfferLayout(offers: readonly Offer[], testGroup = ''): 'standard' | 'row' | 'column' {
  const [firstOffer] = offers
  const isYearlyTrialFirst = firstOffer && isTrial(firstOffer) && isYearlyPlan(firstOffer.serviceTime)
  if (!isYearlyTrialFirst || !haveDifferentDurations(offers)) return 'standard'
  return layoutsByTestGroup[testGroup] ?? 'standard'
}
