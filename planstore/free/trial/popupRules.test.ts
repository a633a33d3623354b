import {expect, test} from 'vitest'
import {MONTH, YEAR} from '../../core/goods/durations'
import {parseTrial} from '../../core/goods/parseTrial'
import {toGoods} from '../../core/goods/toGoods'
import {emptyTrialContent, type TrialContent} from './parseTrialContent'
import {getPopupAfterContinue, getPopupAfterSkip} from './popupRules'
import {emptyTrialPage, type TrialPageState} from './trialPage'

const yearlyTrial = parseTrial({goodsId: 'yearly', specObject: {serviceTime: YEAR}})
const monthlyTrial = parseTrial({goodsId: 'monthly', specObject: {serviceTime: MONTH}})
const promotion = toGoods({goodsId: 'promotion', serviceTime: MONTH})
/** Free plan that doesn't renew. */
const plainFree = {level: 'Basic', serviceTime: MONTH, channelNum: 1}

/** Creates a page with a yearly and a monthly trial for a user in the given A/B test groups. */
const createPage = (changes: Partial<TrialPageState>, testGroups: Partial<TrialContent>): TrialPageState => ({
  ...emptyTrialPage,
  trials: [yearlyTrial, monthlyTrial],
  ...changes,
  content: {...emptyTrialContent, ...testGroups},
})

const benefitsGroup = {exitPopupGroup: 'release_group1'}
const timelineGroup = {exitPopupGroup: 'release_group2'}

test.each([
  ['the benefits of the yearly trial to the first test group', {plainFree}, benefitsGroup, 'exitWithBenefits'],
  ['the timeline of the yearly trial to the second test group', {plainFree}, timelineGroup, 'exitWithTimeline'],
  ['the free plan outside the test groups', {plainFree}, {}, 'plainFree'],
  ['the free plan without a yearly trial', {plainFree, trials: [monthlyTrial]}, benefitsGroup, 'plainFree'],
  ['the free plan during a promotion', {plainFree, promotions: [promotion]}, benefitsGroup, 'plainFree'],
  ["the free plan if the trials' prices may have changed", {plainFree, isCached: true}, benefitsGroup, 'plainFree'],
  ['nothing if there is no free plan', {}, benefitsGroup, undefined],
  ['nothing if the free plan was the only offer', {plainFree, trials: []}, benefitsGroup, undefined],
])('when the user skips, shows %s', (_case, changes, testGroups, popupName) => {
  expect(getPopupAfterSkip(createPage(changes, testGroups))?.name).toBe(popupName)
})

const yearlyTrialGroup = {yearPopupGroup: 'release_group'}

test('offers the yearly trial to a test group when the user continues with a monthly one', () => {
  const page = createPage({chosenId: 'monthly'}, yearlyTrialGroup)
  expect(getPopupAfterContinue(page)).toEqual({name: 'year', offer: yearlyTrial, selectedOffer: monthlyTrial})
})

test.each([
  ['outside the test group', {chosenId: 'monthly'}, {}, monthlyTrial],
  ['without a yearly trial', {trials: [monthlyTrial]}, yearlyTrialGroup, monthlyTrial],
  ['if the yearly trial is selected', {chosenId: 'yearly'}, yearlyTrialGroup, yearlyTrial],
  ['during a promotion', {promotions: [promotion]}, yearlyTrialGroup, promotion],
])('leads straight to the payment %s', (_case, changes, testGroups, offer) => {
  expect(getPopupAfterContinue(createPage(changes, testGroups))).toEqual({name: 'pay', offer})
})
