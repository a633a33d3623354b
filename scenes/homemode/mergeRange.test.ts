import {expect, test} from 'vitest'
import {mergeRange} from './mergeRange'

test('merges only adjacent ranges with the same mode', () => {
  const ranges = [
    {arm: 1, beginTime: 0, endTime: 60, id: 'a'},
    {arm: 1, beginTime: 60, endTime: 120, id: 'b'},
    {arm: 0, beginTime: 120, endTime: 150, id: 'c'},
    {arm: 0, beginTime: 160, endTime: 170, id: 'd'},
  ]
  expect(mergeRange(ranges)).toEqual([{arm: 1, beginTime: 0, endTime: 120, id: 'a'}, ranges[2], ranges[3]])
  expect(ranges[0]?.endTime).toBe(60)
})
