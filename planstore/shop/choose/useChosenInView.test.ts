import {expect, test} from 'vitest'
import {offsetFor} from './useChosenInView'

const page = {y: 0, height: 340, covered: 90}
test.each([
  ['is in view', {y: 120, height: 90}, page, 0],
  ['lies behind the bar', {y: 400, height: 90}, page, 160],
  ['lies under the header', {y: 120, height: 90}, {...page, y: 160}, 20],
  ['is higher than the room for it', {y: 400, height: 300}, page, 300],
])('a chosen card that %s', (_case, card, page, y) => {
  expect(offsetFor(card, page)).toBe(y)
})
