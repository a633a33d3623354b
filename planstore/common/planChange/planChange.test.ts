import {signIn} from '@app/workbench/test/signIn'
import {expect, test, vi} from 'vitest'
import {registerContainer} from '../../core/containers'
import {fetchGuideDecision} from './agentGuide'
import {handlePlanChange} from './handlePlanChange'
import {getBaseRoute, getStartingContainer, resetTo} from './payNavigation'

const camera = (deviceId: string, more = {}) => ({deviceId, channelId: '0', productId: 'p-camera', ...more})

test('finds the container that started a payment, unless it is the current one or has excluded the order', () => {
  const shop = registerContainer({enter_from: '', params: {}})
  shop.exclude.push('9001')
  const lastRnKey = String(shop.key)
  expect(getStartingContainer({lastRnKey, rnKey: 1, payOrderNo: '9002'})).toBe(shop)
  expect(getStartingContainer({lastRnKey, rnKey: 1, payOrderNo: '9001'})).toBeUndefined()
  expect(getStartingContainer({lastRnKey, rnKey: shop.key})).toBeUndefined()
  expect(getStartingContainer({})).toBeUndefined()
})

test('opens the next screen above a base screen without automatic popups', () => {
  const params = {suppressAutoModalsAfterReset: false, batchBuy: 'true'}
  const quiet = {rnKey: 7, batchBuy: 'true', suppressAutoModalsAfterReset: true}
  expect(getBaseRoute({params, rnKey: '7'})).toEqual({name: 'vipStrategyMyServiceDetail', params: quiet})
  expect(getBaseRoute({params, rnKey: 7, device: camera('d1')})).toEqual({
    name: 'vipStrategyServiceDetail',
    params: {...quiet, ...camera('d1')},
  })
  const reset = vi.fn()
  const container = {...registerContainer({enter_from: '', params: {}}), navigation: {reset} as never}
  resetTo(container, [])
  expect(reset).not.toHaveBeenCalled()
  resetTo(container, [getBaseRoute({rnKey: 7}), {name: 'vipStrategyResult'}])
  expect(reset).toHaveBeenCalledWith({index: 1, routes: [expect.anything(), {name: 'vipStrategyResult'}]})
})

test('shows the AI agent guide only to the owner of a camera whose plan includes descriptive alerts', async () => {
  const phone = await signIn()
  expect(await fetchGuideDecision(camera('d1'))).toEqual({needAiAgentGuide: true, needShapeDetectionGuide: false})
  expect(await fetchGuideDecision(camera('c6'))).toEqual({needAiAgentGuide: false, needShapeDetectionGuide: false})
  const asked = phone.entries('request').length
  expect((await fetchGuideDecision(camera('d1'), true)).needAiAgentGuide).toBe(false)
  expect(phone.entries('request')).toHaveLength(asked)
})

test.each([
  ['the cameras that support them', [camera('c12'), camera('c9', {devPaasFlag: true})], undefined, ['c9']],
  [
    'all given cameras if at least one of them supports AI',
    [camera('c9')],
    [camera('c12'), camera('c9', {devPaasFlag: true})],
    ['c12', 'c9'],
  ],
  ['none', [camera('c12')], undefined, undefined],
])('turns on AI features for %s', async (_case, devices, aiCameras, switched) => {
  const phone = await signIn()
  handlePlanChange({devices, aiCameras, rights: ['humanAlarmStrategy'], enterFrom: 'test', updatesAlertLanguage: true})
  const sent = (name: string) => phone.entries('request').find(({method}) => method === `vas.protect.${name}`)
  await expect.poll(() => sent('UserAiInsightLanguageSet')).toBeTruthy()
  const list = sent('SetDeviceAbilityBatch')?.data as {deviceInfoList?: {deviceId: string}[]} | undefined
  expect(list?.deviceInfoList?.map(({deviceId}) => deviceId)).toEqual(switched)
})
