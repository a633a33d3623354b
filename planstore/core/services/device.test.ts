import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, onTestFinished, test} from 'vitest'
import {appStoreState} from '../appStore/appStoreState'
import {fetchRawStatusWithInsight, fetchStatusWithInsight} from './device'

const {deviceId, channelId} = sampleCameras.frontDoor

test("fetches a camera's plans", async () => {
  simulatePhone()
  const status = await fetchStatusWithInsight({deviceId, channelId})
  const plan = {id: samplePlans.forFourCameras.id, grade: 'plus'}
  expect(status).toMatchObject({strategyStatus: 'using', strategyList: [plan]})
})

test('names every entry point that scans a code "QrCode"', async () => {
  const phone = simulatePhone()
  await fetchRawStatusWithInsight({deviceId, channelId}, {enterFrom: 'home_scan_code'})
  const [request] = phone.requests('vas.protect.DeviceStrategyListNeutral')
  expect(request?.data).toMatchObject({enterFrom: 'QrCode'})
})

test("requests a camera's plans with the state of the App Store", async () => {
  const phone = simulatePhone()
  const {appleFlag, supportApplePromotion, isNewAppleId} = appStoreState.read()
  onTestFinished(() => appStoreState.update({appleFlag, supportApplePromotion, isNewAppleId}))
  appStoreState.update({appleFlag: 1, supportApplePromotion: true, isNewAppleId: false})
  await fetchRawStatusWithInsight({deviceId, channelId}, {enterFrom: 'home'})
  const [request] = phone.requests('vas.protect.DeviceStrategyListNeutral')
  expect(request?.data).toEqual({
    deviceId,
    channelId,
    enterFrom: 'home',
    // "1" if the user opened the screen.
    humanActivity: '0',
    queryAiInsight: true,
    appleFlag: 1,
    needAppleRenewFree: true,
    isNewAppleId: false,
  })
})
