import {expect, test} from 'vitest'
import {findActiveCard, getVisibleRange} from './findActiveCard'

/** Height of the banners above the list of cards. */
const LIST_TOP = 1000
const cards = [
  {name: 'first', top: 0, height: 400},
  {name: 'second', top: 410, height: 200},
  {name: 'third', top: 620, height: 600},
]

test.each([
  ['the first card if exactly half of it is visible', {from: LIST_TOP + 200, to: LIST_TOP + 500}, 'first'],
  ['no card if less than half of each is visible', {from: LIST_TOP + 201, to: LIST_TOP + 500}, undefined],
  ['the first half-visible card, not the one that shows most', {from: LIST_TOP + 200, to: LIST_TOP + 1000}, 'first'],
  ['no card while only the banners are visible', {from: 0, to: 500}, undefined],
])('plays %s', (_rule, visibleRange, name) => {
  expect(findActiveCard(cards, LIST_TOP, visibleRange)).toBe(name)
})

test('plays the second card if the sticky tab row covers more than half of the first', () => {
  const layout = {offset: LIST_TOP + 150, viewport: 700, listTop: LIST_TOP}
  const gap = 50
  const rangeWithoutTabs = getVisibleRange({...layout, tabRow: undefined}, gap)
  const rangeBelowTabs = getVisibleRange({...layout, tabRow: 60}, gap)
  expect(findActiveCard(cards, LIST_TOP, rangeWithoutTabs)).toBe('first')
  expect(findActiveCard(cards, LIST_TOP, rangeBelowTabs)).toBe('second')
})
