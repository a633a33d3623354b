import {expect, test} from 'vitest'
import type {Tables} from '../createTables'
import {CombineResourcesKolvetra, CombineResourcesMainland, CombineResourcesOversea} from './combineResources'
import {languages} from './languages'

/** Adds the payment texts to those of a locale, and returns all of them by namespace. */
const loadCombined = (combine: (resources: Tables) => Tables, locale: string) =>
  combine({[locale]: async () => ({translation: {title: 'Shop'}, VasPayment: {title: 'Old'}})})[locale]?.()

const loadPaymentTexts = async (language: string) => (await languages[language]?.())?.default

test.each([
  ['en_US', 'en'],
  ['en-GB', 'en'],
  ['PT_br', 'pt_BR'],
  ['pt_AO', 'pt'],
  ['zh-CN', 'zh_CN'],
  ['zh_HK', 'zh_TW'],
  // The second part is a script instead of a region, and Chinese without a known region uses the texts for Taiwan.
  ['zh-Hans-CN', 'zh_TW'],
  // The older code for Indonesian, which the payment texts support, too.
  ['in_ID', 'in'],
  ['sr_Latn_RS', 'sr'],
])('adds the payment texts to locale %s in language %s', async (locale, language) => {
  const combined = await loadCombined(CombineResourcesOversea, locale)
  expect(combined?.VasPayment).toBe(await loadPaymentTexts(language))
})

test.each([
  ['mainland', CombineResourcesMainland, ['en', 'zh_CN']],
  ['partner', CombineResourcesKolvetra, ['en', 'es', 'pt', 'pt_BR']],
])('has only the languages of the %s edition', async (_edition, combine, expected) => {
  const found: string[] = []
  for (const language of Object.keys(languages)) {
    const combined = await loadCombined(combine, language)
    if (combined?.VasPayment) found.push(language)
  }
  expect(found).toEqual(expected)
})

test('keeps the other texts of a locale', async () => {
  const combined = await loadCombined(CombineResourcesOversea, 'en')
  expect(combined?.translation).toEqual({title: 'Shop'})
})

test('removes older payment texts even if no others are found for the locale', async () => {
  // The payment texts in Hebrew are only found by the newer code "he". With the older one, users see those of the
  // fallback language instead of outdated ones.
  expect(await loadCombined(CombineResourcesOversea, 'iw_IL')).toEqual({translation: {title: 'Shop'}})
})

test('changes and returns the same object', () => {
  const resources = {en: async () => ({})}
  expect(CombineResourcesOversea(resources)).toBe(resources)
})
