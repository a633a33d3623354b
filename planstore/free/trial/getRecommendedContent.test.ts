/*
 * Checks how `getRecommendedContent` picks images, a title and introductions for a list of benefit
 * IDs. The function takes the IDs directly, so no offer has to be built, and it has no fallback
 * for content that is not found.
 */
import {expect, test} from 'vitest'
import {getRecommendedContent} from './getRecommendedContent'
import {emptyTrialContent, type RecommendedItem} from './parseTrialContent'

/**
 * Text and icon derive from the name, so an expected value shows which item was chosen.
 */
const createItem = (name: string, score: number, rightInstIds: string[]): RecommendedItem => ({
  thingId: name,
  score,
  rightInstIds,
  text: name,
  icon: `${name}.png`,
})

test('shows the images for the benefits of the offer once each, those with the highest score first', () => {
  // `storageAndAlerts` matches both benefits but must appear once, and `reports` is left out
  // because the offer lacks that benefit.
  const images = [
    createItem('storage', 1, ['storage']),
    createItem('storageAndAlerts', 9, ['storage', 'alerts']),
    createItem('reports', 5, ['reports']),
  ]
  const content = getRecommendedContent(['storage', 'alerts'], {...emptyTrialContent, images})
  expect(content.images).toEqual([{uri: 'storageAndAlerts.png'}, {uri: 'storage.png'}])
})

test.each([
  ['the title with the highest score', {storage: 1, alerts: 2}, 'alerts'],
  ['the title for the first benefit if the scores are equal', {storage: 1, alerts: 1}, 'storage'],
])('shows %s', (_case, scores, expected) => {
  // `alerts` is listed first on purpose: at equal scores, `storage` must win by its place among
  // the benefit IDs.
  const titles = [createItem('alerts', scores.alerts, ['alerts']), createItem('storage', scores.storage, ['storage'])]
  expect(getRecommendedContent(['storage', 'alerts'], {...emptyTrialContent, titles}).title).toBe(expected)
})

test('introduces the four benefits with the highest scores', () => {
  const benefitIds = ['storage', 'alerts', 'reports', 'search', 'sharing']
  // The index serves as the score, so `storage` gets 0 and `sharing` gets 4. The result is
  // therefore the reverse of the input, without `storage`, which falls outside the limit of four.
  const introductions = benefitIds.map((id, score) => createItem(id, score, [id]))
  const content = getRecommendedContent(benefitIds, {...emptyTrialContent, introductions})
  expect(content.introductions.map(({text}) => text)).toEqual(['sharing', 'search', 'reports', 'alerts'])
})

test('introduces each benefit only once, by the text with the highest score', () => {
  const introductions = [createItem('short', 1, ['storage']), createItem('long', 2, ['storage'])]
  const content = getRecommendedContent(['storage'], {...emptyTrialContent, introductions})
  expect(content.introductions).toEqual([{text: 'long', icon: 'long.png'}])
})

test('recommends nothing for an offer without benefits', () => {
  const items = [createItem('storage', 1, ['storage'])]
  const content = {...emptyTrialContent, images: items, titles: items, introductions: items}
  // The title is undefined rather than an empty string, which leaves the choice of a substitute to
  // the caller.
  expect(getRecommendedContent([], content)).toEqual({images: [], title: undefined, introductions: []})
})
