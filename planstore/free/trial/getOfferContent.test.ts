/*
 * Checks how `getOfferContent` chooses images, a title and introductions for a trial by matching
 * benefit IDs and comparing scores. Each test builds a trial from benefit IDs and overrides only
 * the content lists it needs, so the other lists stay empty.
 */
import {expect, test} from 'vitest'
import {parseTrial} from '../../core/goods/parseTrial'
import {getOfferContent} from './getOfferContent'
import {emptyTrialContent, type RecommendedItem} from './parseTrialContent'

/** Creates content that is recommended with these benefits. Its text and its icon are named after it. */
const createItem = (name: string, {score, benefits}: {score: number; benefits: string[]}): RecommendedItem => ({
  thingId: name,
  score,
  rightInstIds: benefits,
  text: name,
  icon: `${name}.png`,
})

/**
 * The order of `benefitIds` matters, because it decides between titles with equal scores.
 */
const createTrial = (benefitIds: string[]) =>
  parseTrial({title: 'Own title', rightsDescList: benefitIds.map(rightsInstId => ({rightsInstId}))})

test('shows each image for the benefits of the offer once, the one with the highest score first', () => {
  // The lookup by benefit finds `storageAndAlerts` twice, once for each of its benefits, so this
  // also covers the removal of duplicates. Sorting then puts score 9 before score 1, and
  // `notInOffer` matches no benefit despite its score of 5.
  const images = [
    createItem('storage', {score: 1, benefits: ['storage']}),
    createItem('storageAndAlerts', {score: 9, benefits: ['storage', 'alerts']}),
    createItem('notInOffer', {score: 5, benefits: ['reports']}),
  ]
  const content = getOfferContent(createTrial(['storage', 'alerts']), {...emptyTrialContent, images})
  expect(content.images).toEqual([{uri: 'storageAndAlerts.png'}, {uri: 'storage.png'}])
})

test.each([
  ['the title with the highest score', {storageScore: 1, alertsScore: 2, expected: 'alerts'}],
  ['the title for the first benefit if the scores are equal', {storageScore: 1, alertsScore: 1, expected: 'storage'}],
])('shows %s', (_case, {storageScore, alertsScore, expected}) => {
  // The title for `alerts` comes first here although `storage` is the first benefit. With equal
  // scores, `storage` can therefore win only through the order of the benefits, not through the
  // order of this list.
  const titles = [
    createItem('alerts', {score: alertsScore, benefits: ['alerts']}),
    createItem('storage', {score: storageScore, benefits: ['storage']}),
  ]
  expect(getOfferContent(createTrial(['storage', 'alerts']), {...emptyTrialContent, titles}).title).toBe(expected)
})

test('introduces the four benefits with the highest scores', () => {
  // Listed by ascending score, so the test fails if the sorting is lost. With one text per
  // benefit, all five qualify, and the limit of four drops the one with score 1.
  const introductions = [
    createItem('fifth', {score: 1, benefits: ['storage']}),
    createItem('fourth', {score: 2, benefits: ['alerts']}),
    createItem('third', {score: 3, benefits: ['reports']}),
    createItem('second', {score: 4, benefits: ['search']}),
    createItem('first', {score: 5, benefits: ['sharing']}),
  ]
  const benefitIds = ['storage', 'alerts', 'reports', 'search', 'sharing']
  const content = getOfferContent(createTrial(benefitIds), {...emptyTrialContent, introductions})
  expect(content.benefits.map(({text}) => text)).toEqual(['first', 'second', 'third', 'fourth'])
})

test('introduces each benefit only once, by the text with the highest score', () => {
  // The weaker text comes first, so taking the first match instead of the best one would fail.
  const introductions = [
    createItem('lowScore', {score: 1, benefits: ['storage']}),
    createItem('highScore', {score: 2, benefits: ['storage']}),
  ]
  const content = getOfferContent(createTrial(['storage']), {...emptyTrialContent, introductions})
  expect(content.benefits).toEqual([{text: 'highScore', icon: 'highScore.png'}])
})

test('recommends nothing for a trial without benefits', () => {
  const items = [createItem('storage', {score: 1, benefits: ['storage']})]
  const content = {...emptyTrialContent, images: items, titles: items, introductions: items}
  // Without benefit IDs no item can match, so the title falls back to the trial's own, and the
  // list of benefits to the trial's own empty one.
  expect(getOfferContent(createTrial([]), content)).toEqual({images: [], title: 'Own title', benefits: []})
})
