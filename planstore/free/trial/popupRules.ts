import {isYearlyPlan} from '../../core/goods/durations'
import type {PlanPeriod, Trial} from '../../core/goods/parseTrial'
import type {Offer} from '../types'
import {getChosenOffer, getShownOffers, type TrialPageState} from './trialPage'

/** Popup of the free trial screen. It keeps the offer it was opened with, even if the screen's offers change. */
export type TrialPopup =
  | {name: 'year'; offer: Trial; selectedOffer: Offer}
  | {name: 'exitWithBenefits' | 'exitWithTimeline'; offer: Trial}
  | {name: 'plainFree'; plan: PlanPeriod}
  | {name: 'pay'; offer: Offer}

/**
 * Returns the popup with a last offer for users who skip. Only cameras that could also get the non-renewing free plan
 * have one.
 */
export function getPopupAfterSkip(page: TrialPageState): TrialPopup | undefined {
  const {plainFree, promotions, content, isCached} = page
  if (!plainFree || !getShownOffers(page).length) return undefined
  const yearlyTrial = getYearlyTrial(page)
  // A promotion replaces the trials, and cached ones can't be sold before they have been fetched again.
  const canSellTrials = !promotions.length && !isCached
  if (yearlyTrial && canSellTrials) {
    if (content.exitPopupGroup === 'release_group1') return {name: 'exitWithBenefits', offer: yearlyTrial}
    if (content.exitPopupGroup === 'release_group2') return {name: 'exitWithTimeline', offer: yearlyTrial}
  }
  return {name: 'plainFree', plan: plainFree}
}

/**
 * Returns the popup for users who continue. An A/B test group is offered the yearly trial before paying for a shorter
 * plan.
 */
export function getPopupAfterContinue(page: TrialPageState): TrialPopup | undefined {
  const selectedOffer = getChosenOffer(page)
  if (!selectedOffer) return undefined
  const isInTestGroup = page.content.yearPopupGroup === 'release_group'
  const isShorterTrial = !page.promotions.length && !isYearlyPlan(selectedOffer.serviceTime)
  if (isInTestGroup && isShorterTrial) {
    const yearlyTrial = getYearlyTrial(page)
    if (yearlyTrial) return {name: 'year', offer: yearlyTrial, selectedOffer}
  }
  return {name: 'pay', offer: selectedOffer}
}

const getYearlyTrial = ({trials}: TrialPageState): Trial | undefined =>
  trials.find(({serviceTime}) => isYearlyPlan(serviceTime))
