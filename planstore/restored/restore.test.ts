import {expect, test} from 'vitest'
import {mayRestore, restoreAnswer} from './restoreAnswer'
import {storefront} from './storefront'

test.each([
  ['before any answer', undefined, true],
  ['119 seconds after one', 119_000, false],
  ['after two minutes to the second', 120_000, false],
  ['after 121 seconds', 121_000, true],
])('%s purchases can be restored: %#', (_case, passed, may) => {
  const now = 1_000_000
  expect(mayRestore(passed === undefined ? undefined : now - passed, now)).toBe(may)
})

test.each([
  ['success', {toast: 'common_payment_restoring_tips'}],
  ['saasFailed', {toast: 'common.operateFail'}],
  ['appleFailed', {toast: 'common.operateFail'}],
  ['noAvaliableProduct', 'nothingFound'],
  ['something new', undefined],
  [undefined, undefined],
])('the status "%s" is told', (status, told) => {
  expect(restoreAnswer(status)).toEqual(told)
})

test.each([
  ['an Android phone', undefined, 'notLoaded'],
  ['blanks alone', {countryCodeAlpha2: ' ', countryName: '', storefrontIdentifier: null}, 'empty'],
  ['a country alone', {countryCodeAlpha2: 'US'}, ['US', '-', '-', '-']],
  ['a number', {storefrontIdentifier: 143441}, ['-', '-', '-', '143441']],
])('the App Store of %s shows', (_case, info, shown) => {
  const found = storefront(info)
  expect(typeof found === 'string' ? found : found.map(({value}) => value)).toEqual(shown)
})
