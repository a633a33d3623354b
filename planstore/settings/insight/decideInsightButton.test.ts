import {expect, test} from 'vitest'
import {parseDeviceStatus} from '../../core/records/parseDeviceStatus'
import {decideInsightButton} from './decideInsightButton'
import {getInsightButtonTarget} from './getInsightButtonTarget'

const one = [{deviceId: 'camera', channelId: '0'}]
const lens = (channelId: string) => ({deviceId: 'twin', channelId, isMultiCamera: 'true' as const})
const deviceInfo = {deviceOwnerId: 7, supportAiInsight: 'true'}
const using = (plan: object, device = {}) => ({
  strategyStatus: 'using',
  deviceInfo: {...deviceInfo, ...device},
  strategyList: [{grade: 'Basic', ...plan}],
})
const renews = {renewFlag: true, strategyOwnerId: '7'}

test.each([
  ['offers nothing without a camera', [], {}, 'default'],
  ['offers a plan for several cameras if there are two', [...one, {deviceId: 'other'}], {}, 'buyMultiDevice'],
  ['counts two lenses as one camera', [lens('0'), lens('1')], {strategyStatus: 'notExist'}, 'buyOneDevice'],
  ['offers an unused free plan', one, {freeStrategyStatus: 'existNotUsed'}, 'free'],
  [
    'offers a paid plan instead of a free one if the camera has a SIM card',
    one,
    {freeStrategyStatus: 'existNotUsed', fourBall: true},
    'buyOneDevice',
  ],
  ['offers a free first period during a free plan', one, {freeStrategyStatus: 'using', firstPeriodFree: true}, 'free'],
  [
    'offers a free first period after a plan has expired',
    one,
    {strategyStatus: 'expired', firstPeriodFree: true},
    'free',
  ],
  ['offers a paid plan after the last one has expired', one, {strategyStatus: 'expired'}, 'buyOneDevice'],
  ['offers nothing with unlimited mobile data', one, {strategyStatus: 'notExist', unlimitedFlowFlag: true}, 'default'],
  ["offers a paid plan if the current one doesn't renew", one, using({}), 'buyOneDevice'],
  ["offers nothing if the current plan is Pro and doesn't renew", one, using({grade: 'PRO'}), 'default'],
  ["offers nothing for somebody else's camera", one, using({}, {deviceOwnerId: 8}), 'default'],
  ['offers to upgrade a plan that renews', one, using(renews), 'upgrade'],
  ["offers nothing if somebody else's plan renews", one, using({...renews, strategyOwnerId: 8}), 'default'],
  ["offers nothing if the camera doesn't support AI insight", one, using(renews, {supportAiInsight: false}), 'default'],
])('%s', async (_case, devices, status, kind) => {
  const button = await decideInsightButton(devices, {
    userId: '7',
    fetchStatus: async () => parseDeviceStatus(status),
    canUpgradeToPro: async ({grade}) => grade === 'Basic',
  })
  expect(button.kind).toBe(kind)
})

test('leads to the current plans in an edition without free plans or purchases', () => {
  const edition = {supportFree: false, enabledSupportBuy: false}
  const camera = {deviceId: 'camera', multiViewNum: 1}
  expect(getInsightButtonTarget({kind: 'buyMultiDevice'}, 'x', edition)).toEqual({route: 'vipStrategyMyServiceDetail'})
  expect(getInsightButtonTarget({kind: 'free', camera}, 'x', edition)).toEqual({
    route: 'vipStrategyServiceDetail',
    params: {deviceId: 'camera', enter_from: 'x'},
    how: 'push',
  })
})
