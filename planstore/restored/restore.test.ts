import {expect, test} from 'vitest'
import {mayRestore, restoreAnswer} from './restoreAnswer'
import {storefront} from './storefront'

test.each([
  ['no earlier restore', undefined, true],
  ['119 seconds after a restore', 119_000, false],
  ['exactly two minutes after a restore', 120_000, false],
  ['121 seconds after a restore', 121_000, true],
])('%s: a restore is allowed unless the last one was within two minutes (case %#)', (_case, passed, may) => {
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
])('maps the status "%s" to a message', (status, told) => {
  expect(restoreAnswer(status)).toEqual(told)
})

test.each([
  ['an Android phone', undefined, 'notLoaded'],
  ['only blank fields', {countryCodeAlpha2: ' ', countryName: '', storefrontIdentifier: null}, 'empty'],
  ['only a country code', {countryCodeAlpha2: 'US'}, ['US', '-', '-', '-']],
  ['a numeric identifier', {storefrontIdentifier: 143441}, ['-', '-', '-', '143441']],
])('describes the App Store storefront of %s', (_case, info, shown) => {
  const found = storefront(info)
  expect(typeof found === 'string' ? found : found.map(({value}) => value)).toEqual(shown)
})
