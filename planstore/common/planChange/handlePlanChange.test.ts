import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {signIn} from '@app/workbench/test/signIn'
import {expect, test} from 'vitest'
import {caches} from '../../core/caches'
import {fetchPopRemind} from '../../core/services/plans'
import type {Device} from '../../core/types'
import {handlePlanChange} from './handlePlanChange'

const FETCH_STATUS = 'vas.protect.DeviceStrategyListNeutral'
const TURN_ON_AI = 'vas.protect.SetDeviceAbilityBatch'
const {withPlan: regularCamera, withDevPaasFlag: aiCameraRef} = sampleCameras
const aiCamera: Device = {...aiCameraRef, devPaasFlag: true}

/** Signs in, and handles the change of a plan with an AI feature until the last request has been sent. */
async function changePlan(cameras: {devices: Device[]; aiCameras?: Device[]}) {
  const phone = await signIn()
  handlePlanChange({...cameras, rights: ['humanAlarmStrategy'], enterFrom: 'test', updatesAlertLanguage: true})
  await expect.poll(() => phone.requests('vas.protect.UserAiInsightLanguageSet')).toHaveLength(1)
  return phone
}

test('turns on AI features for the cameras that support them', async () => {
  const phone = await changePlan({devices: [regularCamera, aiCamera]})
  expect(phone.requests(TURN_ON_AI)).toMatchObject([{data: {deviceInfoList: [aiCameraRef]}}])
})

test('turns on AI features for all of `aiCameras` if at least one of them supports AI', async () => {
  const phone = await changePlan({devices: [regularCamera], aiCameras: [regularCamera, aiCamera]})
  expect(phone.requests(TURN_ON_AI)).toMatchObject([{data: {deviceInfoList: [regularCamera, aiCameraRef]}}])
})

test('turns on no AI features if no camera supports AI', async () => {
  const phone = await changePlan({devices: [regularCamera]})
  expect(phone.requests(TURN_ON_AI)).toEqual([])
})

test("refreshes the cameras after the next screen's requests, but forgets an offer for them at once", async () => {
  const phone = await signIn()
  caches.deviceMiddleStoreNew.write(regularCamera, {data: 'Goods'})
  handlePlanChange({devices: [regularCamera], rights: [], enterFrom: 'test'})
  expect(caches.deviceMiddleStoreNew.read(regularCamera)?.data).toBe('')
  await fetchPopRemind()
  expect(phone.requests(FETCH_STATUS)).toEqual([])
  await expect.poll(() => caches.deviceMiddleStoreNew.read(regularCamera)?.data).toBe('deviceManage')
})
