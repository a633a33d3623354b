import {expect, test} from 'vitest'
import {splitEnterFrom} from './splitEnterFrom'

// The entry point of an advertisement ends with "Adv" and the advertisement's ID.
test.each([
  ['home', 'home', ''],
  ['homeAdv17', 'homeAdv', '17'],
  ['homeAdv', 'homeAdv', ''],
  // Only the first advertisement counts.
  ['homeAdv17Adv18', 'homeAdv', '17'],
])('splits the entry point "%s" into the name "%s" and the ID "%s"', (enterFrom, name, id) => {
  expect(splitEnterFrom(enterFrom)).toEqual({v_app_enter_from: name, v_app_enter_from_id: id})
})
