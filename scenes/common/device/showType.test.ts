import {expect, test} from 'vitest'
import {isSupportShowType, isValidShowType, ShowType} from './showType'

// The show type of a trigger or an action says how the user sets its value, such as with a slider. The app's own
// descriptions of them are in `actionMap`.

test.each(Object.entries(ShowType))('offers capabilities of the show type %s', (_name, showType) => {
  expect(isSupportShowType(showType)).toBe(true)
})

test.each([-3, 7, '2', undefined])('offers no capabilities of the unknown show type %j', showType => {
  expect(isSupportShowType(showType)).toBe(false)
  expect(isValidShowType(showType)).toBe(false)
})

test.each(['NoValue', 'List', 'DescribedValues'] as const)(
  "uses the device's own description for the show type %s",
  name => {
    expect(isValidShowType(ShowType[name])).toBe(true)
  },
)

test.each(['AppValues', 'Values'] as const)("uses the app's own description for the show type %s", name => {
  expect(isValidShowType(ShowType[name])).toBe(false)
})
