import {expect, test} from 'vitest'
import {mergeRange} from './mergeRange'

const first = {arm: true, beginTime: 0, endTime: 60}
const adjacent = {arm: true, beginTime: 60, endTime: 120}
const otherMode = {arm: false, beginTime: 120, endTime: 150}
const afterGap = {arm: false, beginTime: 160, endTime: 170}

test('merges only adjacent ranges with the same mode', () => {
  const merged = {arm: true, beginTime: 0, endTime: 120}
  expect(mergeRange([first, adjacent, otherMode, afterGap])).toEqual([merged, otherMode, afterGap])
})

test('leaves the given ranges unchanged', () => {
  mergeRange([first, adjacent])
  expect(first.endTime).toBe(60)
})
