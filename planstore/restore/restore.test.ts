import {expect, test} from 'vitest'
import {canRestore, getRestoreNotice} from './getRestoreNotice'
import {parseStorefront} from './parseStorefront'

test.each([
  ['no earlier restore', undefined, true],
  ['119 seconds after a restore', 119_000, false],
  ['exactly two minutes after a restore', 120_000, false],
  ['121 seconds after a restore', 121_000, true],
])('allows a restore if there was none in the last two minutes: %s (case %#)', (_case, passed, may) => {
  const now = 1_000_000
  expect(canRestore(passed === undefined ? undefined : now - passed, now)).toBe(may)
})

test.each([
  ['success', {toast: 'common_payment_restoring_tips'}],
  ['saasFailed', {toast: 'common.operateFail'}],
  ['appleFailed', {toast: 'common.operateFail'}],
  ['noAvaliableProduct', 'nothingFound'],
  ['something new', undefined],
  [undefined, undefined],
])('maps the status "%s" to a message', (status, told) => {
  expect(getRestoreNotice(status)).toEqual(told)
})

test.each([
  ['an Android phone', undefined, 'notLoaded'],
  ['only blank fields', {countryCodeAlpha2: ' ', countryName: '', storefrontIdentifier: null}, 'empty'],
  ['only a country code', {countryCodeAlpha2: 'US'}, ['US', '-', '-', '-']],
  ['a numeric identifier', {storefrontIdentifier: 143441}, ['-', '-', '-', '143441']],
])('formats the App Store details: %s', (_case, info, shown) => {
  const found = parseStorefront(info)
  expect(typeof found === 'string' ? found : found.map(({value}) => value)).toEqual(shown)
})
