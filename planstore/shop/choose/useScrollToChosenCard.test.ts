import {expect, test} from 'vitest'
import {getScrollOffset} from './useScrollToChosenCard'

const page = {y: 0, height: 340, coveredHeight: 90}
test.each([
  ['is already visible', {y: 120, height: 90}, page, 0],
  ['is hidden behind the footer', {y: 400, height: 90}, page, 160],
  ['is hidden behind the header', {y: 120, height: 90}, {...page, y: 160}, 20],
  ['is taller than the visible area', {y: 400, height: 300}, page, 300],
])('scrolls no further than needed for a selected card that %s', (_case, card, page, y) => {
  expect(getScrollOffset(card, page)).toBe(y)
})
