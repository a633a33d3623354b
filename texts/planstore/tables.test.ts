/*
 * Checks the plan store's texts in our own edition and in an OEM edition made for a sample brand.
 * The tests load the real tables and look at their namespaces, at copies of one key in several
 * tables, and at how names are replaced. The replacement rules are spelled out in English; the
 * search for leftover names covers each OEM language.
 */
import {expect, test} from 'vitest'
import {loadTexts} from '../loadTexts'
import {createOemTables} from './createOemTables'
import {planStoreTables} from './tables'

/**
 * The two names differ, so a text that mixes up service and brand fails below.
 */
const oemTables = createOemTables({serviceName: 'Home Guard', brandName: 'Acme'})

test.each([
  ['our own edition', planStoreTables],
  ['OEM editions', oemTables],
])('contains the texts of every namespace in %s', async (_case, tables) => {
  // Without an English loader the list is empty and the expectation fails.
  const namespaces = Object.keys((await tables.en?.()) ?? {})
  // Sorting makes the order of merging irrelevant; 'VasPayment' comes first because capitals sort
  // before small letters.
  expect(namespaces.sort()).toEqual(['VasPayment', 'businessUi', 'labels', 'services', 'translation', 'vasGoods'])
})

/** Texts that differ from those with the same key in other tables. */
const differentTexts = [
  'businessUi:pay.term.title',
  'businessUi:response.error.12101',
  'businessUi:time.day',
  'businessUi:time.month',
  'businessUi:time.year',
  'cloud_service_terms',
  'service_plan_card_next_charge_day',
]

test.each(Object.keys(planStoreTables))('in %s, a key has the same text in every table', async language => {
  const copiesByKey: Record<string, Record<string, string>> = {}
  for (const [fullKey, text] of Object.entries(await loadTexts(planStoreTables, language))) {
    if (differentTexts.includes(fullKey)) continue
    // 'vasGoods:button.buy' becomes 'button.buy'; a key without a namespace stays as it is.
    const key = fullKey.replace(/^\w+:/, '')
    // Spreading undefined adds nothing, so the first copy of a key needs no case of its own.
    copiesByKey[key] = {...copiesByKey[key], [fullKey]: text}
  }
  // Copies that agree leave one entry in the Set. Full keys are kept so that a failure shows which
  // tables differ.
  const differingCopies = Object.values(copiesByKey).filter(copies => new Set(Object.values(copies)).size > 1)
  expect(differingCopies, 'Change all copies of a text, or add one to `differentTexts`').toEqual([])
})

// Our own texts say "virove dero" or "Orvel".
test.each([
  [
    'replace our name by that of the service',
    'service.activated.tip',
    {own: 'Already has a virove dero plan', oem: 'Already has a Home Guard plan'},
  ],
  [
    'replace our name by that of the brand if the text has already named the service',
    'service.support.devices',
    {own: 'virove dero works with virove dero products only', oem: 'Home Guard works with Acme products only'},
  ],
  [
    'name the terms after the brand',
    'cloud_service_terms',
    {own: 'virove dero Cloud Service Terms', oem: 'Acme Cloud Service Terms'},
  ],
  [
    'name the terms after the brand in the shop',
    'vasGoods:cloud_service_terms',
    {own: 'Orvel Cloud Service Terms', oem: 'Acme Cloud Service Terms'},
  ],
  [
    'name the terms after the brand in the service kit',
    'businessUi:cloud_service_terms',
    {own: 'Orvel Cloud Service Terms', oem: 'Acme Cloud Service Terms'},
  ],
  [
    'word some texts differently',
    'vasGoods:service_plan_card_next_charge_day',
    {own: 'Renews at: {{param0}}', oem: 'Renews on: {{param0}}'},
  ],
  ['keep texts without a name', 'vasGoods:button.buy', {own: 'Subscribe', oem: 'Subscribe'}],
])('OEM editions %s', async (_rule, key, {own, oem}) => {
  const ownTexts = await loadTexts(planStoreTables, 'en')
  const oemTexts = await loadTexts(oemTables, 'en')
  expect(ownTexts[key]).toBe(own)
  expect(oemTexts[key]).toBe(oem)
})

test.each(Object.keys(oemTables))('texts of OEM editions in %s never contain our own brand names', async language => {
  const texts = Object.values(await loadTexts(oemTables, language))
  // Comparing the offending texts with an empty list makes a failure print them.
  expect(texts.filter(text => /virove dero|orvel|marvane/i.test(text))).toEqual([])
})
