import {expect, test} from 'vitest'
import {getScrollOffset} from './useScrollToChosenCard'

const PAGE_HEIGHT = 340
const HEADER_HEIGHT = 90
const GAP = 10

test.each([
  ['is already visible', {card: {y: 120, height: 90}, scrolledBy: 0, expected: 0}],
  ['is hidden behind the footer', {card: {y: 400, height: 90}, scrolledBy: 0, expected: 400 + 90 + GAP - PAGE_HEIGHT}],
  ['is hidden behind the header', {card: {y: 120, height: 90}, scrolledBy: 160, expected: 120 - GAP - HEADER_HEIGHT}],
  [
    'is taller than the visible area, of which it shows the top',
    {card: {y: 400, height: 300}, scrolledBy: 0, expected: 400 - GAP - HEADER_HEIGHT},
  ],
])('scrolls no further than needed for a selected card that %s', (_case, {card, scrolledBy, expected}) => {
  const page = {y: scrolledBy, height: PAGE_HEIGHT, coveredHeight: HEADER_HEIGHT}
  expect(getScrollOffset(card, page)).toBe(expected)
})
