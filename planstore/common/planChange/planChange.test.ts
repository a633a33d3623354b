import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {signIn} from '@app/workbench/test/signIn'
import {expect, test, vi} from 'vitest'
import {registerContainer} from '../../core/containers'
import {fetchGuideDecision} from './agentGuide'
import {handlePlanChange} from './handlePlanChange'
import {getBaseRoute, getStartingContainer, resetTo} from './payNavigation'

const {frontDoor, shared, withPlan, withDevPaasFlag} = sampleCameras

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
  expect(getBaseRoute({params, rnKey: 7, device: frontDoor})).toEqual({
    name: 'vipStrategyServiceDetail',
    params: {...quiet, ...frontDoor},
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
  expect(await fetchGuideDecision(frontDoor)).toEqual({needAiAgentGuide: true, needShapeDetectionGuide: false})
  expect(await fetchGuideDecision(shared)).toEqual({needAiAgentGuide: false, needShapeDetectionGuide: false})
  const asked = phone.requests().length
  expect((await fetchGuideDecision(frontDoor, {isShare: true})).needAiAgentGuide).toBe(false)
  expect(phone.requests()).toHaveLength(asked)
})

const withAi = {...withDevPaasFlag, devPaasFlag: true}
test.each([
  ['the cameras that support them', [withPlan, withAi], undefined, [withAi]],
  ['all given cameras if at least one of them supports AI', [withDevPaasFlag], [withPlan, withAi], [withPlan, withAi]],
  ['none', [withPlan], undefined, undefined],
])('turns on AI features for %s', async (_case, devices, aiCameras, switched) => {
  const phone = await signIn()
  handlePlanChange({devices, aiCameras, rights: ['humanAlarmStrategy'], enterFrom: 'test', updatesAlertLanguage: true})
  await expect.poll(() => phone.requests('vas.protect.UserAiInsightLanguageSet')).toHaveLength(1)
  const [request] = phone.requests('vas.protect.SetDeviceAbilityBatch')
  const list = request?.data as {deviceInfoList?: {deviceId: string}[]} | undefined
  expect(list?.deviceInfoList?.map(({deviceId}) => deviceId)).toEqual(switched?.map(({deviceId}) => deviceId))
})
