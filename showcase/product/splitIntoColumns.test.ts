import {expect, test} from 'vitest'
import {splitIntoColumns} from './splitIntoColumns'

const COLUMN_WIDTH = 171
const high = {width: 1, height: 1}
const low = {width: 16, height: 9}

test('adds a card to the left column if both are equally high', () => {
  expect(splitIntoColumns([high], COLUMN_WIDTH)).toEqual([[high], []])
})

test('adds each other card to the shorter column', () => {
  const first = {...high, id: 'first'}
  const second = {...low, id: 'second'}
  const third = {...low, id: 'below the second, which is lower than the first'}
  const fourth = {...high, id: 'below the first, which is lower than the two others'}
  expect(splitIntoColumns([first, second, third, fourth], COLUMN_WIDTH)).toEqual([
    [first, fourth],
    [second, third],
  ])
})
