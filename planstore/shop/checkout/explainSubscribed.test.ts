import {initI18n} from '@app/runtime/i18n/initI18n'
import {session} from '@app/runtime/session'
import {planStoreTables} from '@app/texts/planstore/tables'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test, vi} from 'vitest'
import {askWhetherAppStoreSells} from '../../core/appStore/appStore'
import type {Container} from '../../core/containers'
import type {Goods} from '../../core/goods/types'
import type {ChargeType} from '../../core/types'
import {explainSubscribed} from './explainSubscribed'

await initI18n({tables: planStoreTables}, 'en-US')

const failure = {code: 13551, data: {orderNo: 'o9', strategyId: 521}}

test.each<[string, string, ChargeType, RegExp, string, object]>([
  ['a plan that can grow is to grow', 'c3', 'vipStrategy', /upgrade/i, 'UpgradeForChannel', {strategyId: 503}],
  ['one that has the camera is shown', 'c10', 'vipStrategy', /to the Basic plan/, 'StrategyDetail', {strategyId: 503}],
  ['else the one that the refusal names', 'c3', 'aiInsightStrategy', /to the/, 'StrategyDetail', {strategyId: '521'}],
  ['AI Insight has a plan of its own', 'c10', 'aiInsightStrategy', /AI Insight/, 'StrategyDetail', {strategyId: 601}],
])('%s', async (_case, deviceId, chargeType, question, place, params) => {
  const bindDeviceList = [{deviceId: 'c10', channelId: '0'}]
  simulatePhone().cloud({
    answers: {'vas.aiInsight.UserStrategyPageListFilter': {items: [{id: 601, bindDeviceList}], hasNext: false}},
  })
  await session.refresh()
  await askWhetherAppStoreSells()
  const ask = vi.fn()
  const lead = vi.fn()
  const devices = [{deviceId, channelId: '0', productId: 'p-camera'}]
  await explainSubscribed({failure, goods: {grade: 'Basic'} as Goods, devices, chargeType, lead}, {
    dialogs: {question: {ask}},
  } as unknown as Container)
  const [asked] = ask.mock.calls[0] ?? []
  expect(asked.content).toMatch(question)
  asked.onConfirm()
  expect(lead.mock.calls).toEqual([[place, expect.objectContaining(params)]])
})
