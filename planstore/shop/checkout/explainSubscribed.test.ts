import {initI18n} from '@app/runtime/i18n/initI18n'
import {session} from '@app/runtime/session'
import {planStoreTables} from '@app/texts/planstore/tables'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test, vi} from 'vitest'
import {askWhetherAppStoreSells} from '../../core/appStore/appStore'
import {openContainer} from '../../core/containers'
import {toGoods} from '../../core/goods/toGoods'
import type {ChargeType} from '../../core/types'
import {explainSubscribed} from './explainSubscribed'

await initI18n({tables: planStoreTables}, 'en-US')

interface Refused {
  deviceId: string
  grade: string
  chargeType?: ChargeType
  /** What the refusal names. */
  strategyId?: number
  otherPay?: boolean
  /** The user's plans of the add-on. */
  addOns?: object[]
}
const ofPlus = 'You already have a subscription to the Plus plan. Do you want to view it?'

test.each<[string, Refused, RegExp | string, string, unknown]>([
  ['the camera has a plan', {deviceId: 'c23', grade: 'Basic'}, ofPlus, 'StrategyDetail', 542],
  ['a plan can take the camera in', {deviceId: 'c3', grade: 'Basic'}, /upgrade/i, 'UpgradeForChannel', 503],
  [
    'that plan is of the App Store, and the page sells without it',
    {deviceId: 'c3', grade: 'Basic', otherPay: true, strategyId: 501},
    ofPlus,
    'StrategyDetail',
    '501',
  ],
  ['only the refusal names the plan', {deviceId: 'c3', grade: 'Pro', strategyId: 501}, ofPlus, 'StrategyDetail', '501'],
  [
    'the add-on has room',
    {
      deviceId: 'c3',
      grade: 'Basic',
      chargeType: 'aiInsightStrategy',
      addOns: [{id: 7, grade: 'Basic', allowDeviceNum: 2, bindDeviceNum: 1, bindDeviceList: [{deviceId: 'c4'}]}],
    },
    /AI Insight/,
    'StrategyDetail',
    7,
  ],
  [
    'only the refusal names the add-on',
    {deviceId: 'c3', grade: 'Basic', chargeType: 'aiInsightStrategy', strategyId: 501, addOns: []},
    ofPlus,
    'StrategyDetail',
    '501',
  ],
])('who can not subscribe twice is led on: %s', async (_case, refused, words, place, plan) => {
  const {deviceId, grade, chargeType = 'vipStrategy', strategyId, otherPay, addOns: items} = refused
  const phone = simulatePhone()
  if (items) phone.cloud({answers: {'vas.aiInsight.UserStrategyPageListFilter': {items}}})
  await session.refresh()
  await askWhetherAppStoreSells()
  const container = openContainer({enter_from: 'test', params: {}})
  const ask = vi.fn()
  const lead = vi.fn()
  container.dialogs.question = {ask}
  const devices = [{deviceId, channelId: '0', productId: 'p-camera'}]
  const failure = {code: 13551, data: {strategyId}}
  await explainSubscribed({failure, otherPay, goods: toGoods({grade}), devices, chargeType, lead}, container)
  const [question] = ask.mock.calls[0] ?? []
  expect(question.content).toEqual(typeof words === 'string' ? words : expect.stringMatching(words))
  question.onConfirm()
  expect(lead).toHaveBeenCalledWith(place, expect.objectContaining({strategyId: plan}))
})
