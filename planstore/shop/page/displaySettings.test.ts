import {expect, test} from 'vitest'
import {MONTH, YEAR} from '../../core/goods/durations'
import {parseDisplaySettings, parseEntryDisplaySettings} from './displaySettings'
import {parseGoodsEntry} from './goodsEntry'

const buildValues = (...values: (string | number)[]) => values.map(value => ({value, indexId: `ID of ${value}`}))
const display = {
  vas_goods_interaction_display_styleV2_vipStrategy: buildValues('release_group'),
  vas_goods_grade_sort_vipStrategy: buildValues('Plus', 'Basic'),
  vas_goods_servicetime_sort_vipStrategy: buildValues(YEAR, MONTH),
}

test('parses which tabs, grades and durations to show', () => {
  expect(parseDisplaySettings(display)).toMatchObject({
    hasNoPlanTab: true,
    grades: ['Plus', 'Basic'],
    durations: [YEAR, MONTH],
  })
})

test('shows a duration once even if the server lists it twice', () => {
  const settings = parseDisplaySettings({vas_goods_servicetime_sort_vipStrategy: buildValues(YEAR, MONTH, YEAR)})
  expect(settings.durations).toEqual([YEAR, MONTH])
})

test('hides the "No Plan" tab if the shop was opened with `isDirectlyToGoods: false`', () => {
  const settings = parseEntryDisplaySettings(parseGoodsEntry({isDirectlyToGoods: false}), display)
  expect(settings.hasNoPlanTab).toBe(false)
})

test('shows all preset offers, whatever grades and durations the server prefers', () => {
  const settings = parseEntryDisplaySettings(parseGoodsEntry({showGoodsList: []}), display)
  expect(settings).toMatchObject({hasNoPlanTab: true, grades: [], durations: []})
})
