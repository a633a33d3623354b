import {expect, test} from 'vitest'
import {createOemTables} from './createOemTables'
import {planStoreTables} from './tables'

const own = await planStoreTables.en?.()
const oem = await createOemTables({serviceName: 'Home Guard', brandName: 'Acme'}).en?.()

test('contains the texts of every namespace, also in OEM editions', () => {
  expect(Object.keys(own ?? {}).sort()).toEqual([
    'VasPayment',
    'businessUi',
    'labels',
    'services',
    'translation',
    'vasGoods',
  ])
  expect(Object.keys(oem ?? {}).sort()).toEqual(Object.keys(own ?? {}).sort())
})

test.each([
  ['translation', 'cloud_service_terms', 'virove dero Cloud Service Terms', 'Acme Cloud Service Terms'],
  ['translation', 'service.activated.tip', 'Already has a virove dero plan', 'Already has a Home Guard plan'],
  [
    'translation',
    'service.support.devices',
    'virove dero works with virove dero products only',
    'Home Guard works with Acme products only',
  ],
  ['translation', 'page.title.common', 'virove dero', 'Home Guard'],
  ['vasGoods', 'cloud_service_terms', 'Orvel Cloud Service Terms', 'Acme Cloud Service Terms'],
  ['businessUi', 'cloud_service_terms', 'Orvel Cloud Service Terms', 'Acme Cloud Service Terms'],
  ['vasGoods', 'service_pro_plan_title', 'virove dero Pro', 'Home Guard Pro'],
  ['vasGoods', 'service_plan_card_next_charge_day', 'Renews at: {{param0}}', 'Renews on: {{param0}}'],
  ['vasGoods', 'button.buy', 'Subscribe', 'Subscribe'],
])('%s:%s is "%s", and "%s" in OEM editions', (namespace, key, text, other) => {
  expect([own?.[namespace]?.[key], oem?.[namespace]?.[key]]).toEqual([text, other])
})

test.each(Object.keys(createOemTables({serviceName: '', brandName: ''})))(
  'texts of OEM editions in %s never contain our own brand names',
  async language => {
    const tables = await createOemTables({serviceName: 'Home Guard', brandName: 'Acme'})[language]?.()
    const named = Object.values(tables ?? {}).flatMap(texts => Object.values(texts))
    expect(named.filter(text => /virove dero|orvel|marvane/i.test(text))).toEqual([])
  },
)
