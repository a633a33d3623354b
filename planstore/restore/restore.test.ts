import {expect, test} from 'vitest'
import {canRestore, getRestoreNotice} from './getRestoreNotice'
import {parseStorefront} from './parseStorefront'

test('allows the first restore', () => {
  expect(canRestore(undefined, Date.now())).toBe(true)
})

test.each([
  ['blocks another restore for two minutes', {secondsSinceResult: 120, isAllowed: false}],
  ['allows another restore after two minutes', {secondsSinceResult: 121, isAllowed: true}],
])('%s', (_title, {secondsSinceResult, isAllowed}) => {
  const lastResultAt = Date.now()
  expect(canRestore(lastResultAt, lastResultAt + secondsSinceResult * 1000)).toBe(isAllowed)
})

test.each([
  ['success', {toast: 'common_payment_restoring_tips'}],
  ['saasFailed', {toast: 'common.operateFail'}],
  ['appleFailed', {toast: 'common.operateFail'}],
  // The host misspells this status.
  ['noAvaliableProduct', 'nothingFound'],
])('maps the status "%s" to a message', (status, notice) => {
  expect(getRestoreNotice(status)).toEqual(notice)
})

test.each(['something new', undefined])('shows no message for the status "%s"', status => {
  expect(getRestoreNotice(status)).toBeUndefined()
})

test.each([
  ['"notLoaded" on an Android phone', undefined, 'notLoaded'],
  ['"empty" if all fields are blank', {countryCodeAlpha2: ' ', countryName: '', storefrontIdentifier: null}, 'empty'],
])('returns %s', (_title, appStoreInfo, storefront) => {
  expect(parseStorefront(appStoreInfo)).toBe(storefront)
})

test('formats the App Store details, with a dash for missing values', () => {
  expect(parseStorefront({countryCodeAlpha2: 'US', storefrontIdentifier: 143441})).toEqual([
    {name: 'countryCodeAlpha2', value: 'US'},
    {name: 'countryCodeAlpha3', value: '-'},
    {name: 'countryName', value: '-'},
    {name: 'storefrontIdentifier', value: '143441'},
  ])
})
