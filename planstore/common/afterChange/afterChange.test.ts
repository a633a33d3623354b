import {session} from '@app/runtime/session'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test, vi} from 'vitest'
import {openContainer} from '../../core/containers'
import {askForGuide} from './agentGuide'
import {homeRoute, resetTo, startingContainer} from './payNavigation'
import {planChanged} from './planChanged'

const camera = (deviceId: string, more = {}) => ({deviceId, channelId: '0', productId: 'p-camera', ...more})

test('finds the container that started a payment, unless it is the current one or has excluded the order', () => {
  const shop = openContainer({enter_from: '', params: {}})
  shop.exclude.push('9001')
  const lastRnKey = String(shop.key)
  expect(startingContainer({lastRnKey, rnKey: 1, payOrderNo: '9002'})).toBe(shop)
  expect(startingContainer({lastRnKey, rnKey: 1, payOrderNo: '9001'})).toBeUndefined()
  expect(startingContainer({lastRnKey, rnKey: shop.key})).toBeUndefined()
  expect(startingContainer({})).toBeUndefined()
})

test('puts a screen without automatic popups beneath the next ones, with a numeric `rnKey`', () => {
  const params = {suppressAutoModalsAfterReset: false, batchBuy: 'true'}
  const quiet = {rnKey: 7, batchBuy: 'true', suppressAutoModalsAfterReset: true}
  expect(homeRoute({params, rnKey: '7'})).toEqual({name: 'vipStrategyMyServiceDetail', params: quiet})
  expect(homeRoute({params, rnKey: 7, device: camera('d1')})).toEqual({
    name: 'vipStrategyServiceDetail',
    params: {...quiet, ...camera('d1')},
  })
  const reset = vi.fn()
  const container = {...openContainer({enter_from: '', params: {}}), navigation: {reset} as never}
  resetTo(container, [])
  expect(reset).not.toHaveBeenCalled()
  resetTo(container, [homeRoute({rnKey: 7}), {name: 'vipStrategyResult'}])
  expect(reset).toHaveBeenCalledWith({index: 1, routes: [expect.anything(), {name: 'vipStrategyResult'}]})
})

test('shows the guide to the owner of a camera whose plan includes the AI agent', async () => {
  const phone = simulatePhone()
  await session.refresh()
  expect(await askForGuide(camera('d1'))).toEqual({needAiAgentGuide: true, needShapeDetectionGuide: false})
  expect(await askForGuide(camera('c6'))).toEqual({needAiAgentGuide: false, needShapeDetectionGuide: false})
  const asked = phone.entries('request').length
  expect((await askForGuide(camera('d1'), true)).needAiAgentGuide).toBe(false)
  expect(phone.entries('request')).toHaveLength(asked)
})

test.each([
  ['the cameras that support them', [camera('c12'), camera('c9', {devPaasFlag: true})], undefined, ['c9']],
  [
    'all given cameras if one of them supports them',
    [camera('c9')],
    [camera('c12'), camera('c9', {devPaasFlag: true})],
    ['c12', 'c9'],
  ],
  ['none', [camera('c12')], undefined, undefined],
])('turns on AI features for %s', async (_case, devices, abilities, switched) => {
  const phone = simulatePhone()
  await session.refresh()
  planChanged({devices, abilities, rights: ['humanAlarmStrategy'], enterFrom: 'test', language: true})
  const sent = (name: string) => phone.entries('request').find(({method}) => method === `vas.protect.${name}`)
  await expect.poll(() => sent('UserAiInsightLanguageSet')).toBeTruthy()
  const list = sent('SetDeviceAbilityBatch')?.data as {deviceInfoList?: {deviceId: string}[]} | undefined
  expect(list?.deviceInfoList?.map(({deviceId}) => deviceId)).toEqual(switched)
})
