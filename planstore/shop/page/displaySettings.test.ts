import {expect, test} from 'vitest'
import {MONTH, YEAR} from '../../core/goods/durations'
import type {PersonalizedValues} from '../../core/personalization'
import {parseDisplaySettings, type ShopLayout} from './displaySettings'
import {parseGoodsEntry} from './goodsEntry'

const buildValues = (...values: (string | number)[]) => values.map(value => ({value, indexId: `ID of ${value}`}))
/** Group of users whose shop has a "No Plan" tab. */
const NO_PLAN_GROUP = 'release_group'
const display = {
  vas_goods_interaction_display_styleV2_vipStrategy: buildValues(NO_PLAN_GROUP),
  vas_goods_grade_sort_vipStrategy: buildValues('Plus', 'Basic'),
  vas_goods_servicetime_sort_vipStrategy: buildValues(YEAR, MONTH),
}
const shop = parseGoodsEntry({})

test('parses which tabs, grades and durations to show', () => {
  expect(parseDisplaySettings(shop, display)).toMatchObject({
    layout: 'noPlanTab',
    grades: ['Plus', 'Basic'],
    durations: [YEAR, MONTH],
  })
})

test('shows a duration once even if the server lists it twice', () => {
  const settings = parseDisplaySettings(shop, {vas_goods_servicetime_sort_vipStrategy: buildValues(YEAR, MONTH, YEAR)})
  expect(settings.durations).toEqual([YEAR, MONTH])
})

test.each<[string, {isDirectlyToGoods?: boolean; settings: PersonalizedValues; expected: ShopLayout}]>([
  ['without a "No Plan" tab', {settings: {}, expected: 'benefits'}],
  ['with a "No Plan" tab', {settings: display, expected: 'noPlanTab'}],
  ['opened with `isDirectlyToGoods: false`', {isDirectlyToGoods: false, settings: display, expected: 'cameras'}],
])('chooses the layout of a shop %s', (_case, {isDirectlyToGoods, settings, expected}) => {
  expect(parseDisplaySettings(parseGoodsEntry({isDirectlyToGoods}), settings).layout).toBe(expected)
})

test('shows all preset offers, whatever grades and durations the server prefers', () => {
  const settings = parseDisplaySettings(parseGoodsEntry({showGoodsList: []}), display)
  // Empty lists allow all grades and durations.
  expect(settings).toMatchObject({layout: 'noPlanTab', grades: [], durations: []})
})
