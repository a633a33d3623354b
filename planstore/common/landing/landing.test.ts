import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {signIn} from '@app/workbench/test/signIn'
import {expect, test} from 'vitest'
import {fetchAppStoreAvailability} from '../../core/appStore/appStore'
import {caches} from '../../core/caches'
import type {DeviceRef} from '../../core/types'
import {fetchDeviceLanding} from './fetchDeviceLanding'
import {refreshDeviceStatus} from './refreshDevices'

const PLAN_STATUS = 'vas.protect.DeviceStrategyListNeutral'
const {frontDoor, withFreePlanOffer, thirdWithFreePlanOffer, withStarterOffer, withoutPlan, withPlusAppStorePlan} =
  sampleCameras

test.each([
  ['the service screen for a camera with a plan', frontDoor, 'deviceManage'],
  ['the store for a camera without a plan or a free offer', withoutPlan, 'Goods'],
  ['the free Starter plan, even if an App Store plan could be upgraded', withStarterOffer, 'freeStrategy'],
])('opens %s', async (_case, camera, showPage) => {
  await signIn()
  await fetchAppStoreAvailability()
  expect(await fetchDeviceLanding({...camera, enter_from: 'home'})).toMatchObject({showPage})
})

test('opens the upgrade that adds a camera to the highest App Store plan, not its free Basic plan', async () => {
  await signIn()
  await fetchAppStoreAvailability()
  expect(await fetchDeviceLanding({...withFreePlanOffer, enter_from: 'home'})).toMatchObject({
    showPage: 'iosStrategyUpgrade',
    upgradeInfo: {strategyId: samplePlans.plusInAppStore.id, deviceList: [withPlusAppStorePlan, withFreePlanOffer]},
  })
})

const getCachedScreen = (camera: DeviceRef) => caches.deviceMiddleStoreNew.read(camera)?.data

test('caches the screen to open for each camera, skipping entries without an ID', async () => {
  const phone = await signIn()
  await fetchAppStoreAvailability()
  refreshDeviceStatus({deviceList: [{}, frontDoor, withoutPlan], enter_from: 'home'})
  await expect.poll(() => getCachedScreen(frontDoor)).toBe('deviceManage')
  await expect.poll(() => getCachedScreen(withoutPlan)).toBe('Goods')
  expect(phone.requests(PLAN_STATUS)).toHaveLength(2)
})

test('keeps the cached screens if a refresh fails', async () => {
  const phone = await signIn()
  await fetchAppStoreAvailability()
  refreshDeviceStatus({deviceList: [withoutPlan], enter_from: 'home'})
  await expect.poll(() => getCachedScreen(withoutPlan)).toBe('Goods')

  // Without a network, refresh the same camera and one whose screen isn't cached yet.
  phone.set({network: 'none'})
  refreshDeviceStatus({deviceList: [withoutPlan, thirdWithFreePlanOffer], enter_from: 'home'})
  const getLostRequests = () => phone.requests(PLAN_STATUS).filter(({status}) => status === 0)
  await expect.poll(getLostRequests).toHaveLength(2)

  // Wait for a later refresh to change the cache. By then, the failed refresh has ended, too.
  phone.set({network: 'WiFi'})
  refreshDeviceStatus({deviceList: [frontDoor], enter_from: 'home'})
  await expect.poll(() => getCachedScreen(frontDoor)).toBe('deviceManage')

  expect(getCachedScreen(withoutPlan)).toBe('Goods')
  expect(getCachedScreen(thirdWithFreePlanOffer)).toBeUndefined()
})
