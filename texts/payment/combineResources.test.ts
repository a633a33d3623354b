import {expect, test, vi} from 'vitest'
import type {Tables} from '../createTables'
import {CombineResourcesKolvetra, CombineResourcesMainland, CombineResourcesOversea} from './combineResources'

vi.mock('./languages', () => ({
  languages: Object.fromEntries(
    'en es pt pt_BR zh_CN zh_TW id in he sr'.split(' ').map(code => [code, async () => ({default: {code}})]),
  ),
}))

test.each([
  ['en_US', 'en', 'en', 'en'],
  ['en-GB', 'en', 'en', 'en'],
  ['es-MX', 'es', undefined, 'es'],
  ['PT_br', 'pt_BR', undefined, 'pt_BR'],
  ['pt_AO', 'pt', undefined, 'pt'],
  ['zh-CN', 'zh_CN', 'zh_CN', undefined],
  ['zh_HK', 'zh_TW', undefined, undefined],
  ['zh-Hans-CN', 'zh_TW', undefined, undefined],
  ['in_ID', 'in', undefined, undefined],
  ['he_IL', 'he', undefined, undefined],
  ['sr_Latn_RS', 'sr', undefined, undefined],
  ['iw_IL', undefined, undefined, undefined],
])('locale %s has payment texts in %s, %s (mainland) and %s (partner edition)', async (locale, ...expected) => {
  const read = async (combine: (resources?: Tables) => Tables) => {
    const own: Tables = {[locale]: async () => ({translation: {a: 'a'}, VasPayment: {code: 'former'}})}
    const combined = combine(own)
    expect(combined).toBe(own)
    const {translation, VasPayment} = (await combined[locale]?.()) ?? {}
    expect(translation).toEqual({a: 'a'})
    return VasPayment?.code
  }
  const combiners = [CombineResourcesOversea, CombineResourcesMainland, CombineResourcesKolvetra]
  expect(await Promise.all(combiners.map(read))).toEqual(expected)
})
