import {expect, test} from 'vitest'
import {isSupportShowType, isValidShowType, ShowType} from './showType'

test.each(Object.entries(ShowType))('offers capabilities of the show type %s', (_name, showType) => {
  expect(isSupportShowType(showType)).toBe(true)
})

test.each([-3, 7, '2', undefined])('offers no capabilities of the unknown show type %j', showType => {
  expect(isSupportShowType(showType)).toBe(false)
  expect(isValidShowType(showType)).toBe(false)
})

test.each([ShowType.NoValue, ShowType.List, ShowType.DescribedValues])(
  'uses the description that comes with the show type %i',
  showType => {
    expect(isValidShowType(showType)).toBe(true)
  },
)

test.each([ShowType.AppValues, ShowType.Values])('describes the show type %i itself', showType => {
  expect(isValidShowType(showType)).toBe(false)
})
