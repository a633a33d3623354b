import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import type {PhoneSettings} from '@app/workbench/host/types'
import {signIn} from '@app/workbench/test/signIn'
import {expect, test} from 'vitest'
import {fetchAppStoreAvailability} from '../../core/appStore/appStore'
import {checkUpgradeForIOS} from './checkUpgradeForIOS'

const PLANS = 'vas.protect.UserStrategyPageListFilter'
const {withFreePlanOffer, withBasicAppStorePlan, withTwoLenses} = sampleCameras
const {basicInAppStore, plusInAppStore} = samplePlans

async function signInToStore(settings?: Partial<PhoneSettings>) {
  const phone = await signIn(settings)
  await fetchAppStoreAvailability()
  return phone
}

test('needs no upgrade for a camera that an App Store plan includes', async () => {
  await signInToStore()
  expect(await checkUpgradeForIOS({deviceList: [withBasicAppStorePlan], level: 'Basic'})).toMatchObject({
    needUpgrade: false,
    strategyId: basicInAppStore.id,
  })
})

test('adds a slot for another camera to a full App Store plan', async () => {
  await signInToStore()
  const deviceList = [withBasicAppStorePlan, withFreePlanOffer]
  expect(await checkUpgradeForIOS({deviceList, level: 'Basic'})).toMatchObject({
    needUpgrade: true,
    upgradeInfo: {strategyId: basicInAppStore.id, deviceList, places: 1 + 1},
  })
})

test('adds a slot for each lens of another camera to a full App Store plan', async () => {
  await signInToStore()
  expect(await checkUpgradeForIOS({deviceList: [withTwoLenses], level: 'Basic'})).toMatchObject({
    upgradeInfo: {strategyId: basicInAppStore.id, places: 1 + 2},
  })
})

test('upgrades an App Store plan with a single free slot for a camera with two lenses', async () => {
  const phone = await signInToStore()
  const {id, grade, serviceTime} = basicInAppStore
  const planWithFreeSlot = {id, grade, serviceTime, allowDeviceNum: 2, bindDeviceNum: 1}
  phone.cloud({answers: {[PLANS]: {items: [planWithFreeSlot]}}})
  expect(await checkUpgradeForIOS({deviceList: [withTwoLenses]})).toMatchObject({
    needUpgrade: true,
    upgradeInfo: {places: 1 + 2},
  })
})

test('considers only plans of the requested grade', async () => {
  await signInToStore()
  expect(await checkUpgradeForIOS({deviceList: [withBasicAppStorePlan], level: 'Plus'})).toMatchObject({
    needUpgrade: true,
    upgradeInfo: {strategyId: plusInAppStore.id},
  })
})

test('with ownPlanFirst, prefers the plan that includes the camera to plans of the requested grade', async () => {
  await signInToStore()
  const query = {deviceList: [withBasicAppStorePlan], level: 'Plus', ownPlanFirst: true}
  expect(await checkUpgradeForIOS(query)).toMatchObject({needUpgrade: false, strategyId: basicInAppStore.id})
})

test.each([
  ['finds a camera that the plan lists by deviceCode', {deviceId: 'a', channelId: '0'}, 1],
  ['finds a lens that the plan lists by deviceId', {deviceId: 'b', channelId: '1'}, 1],
  ["doesn't find another lens of the same camera", {deviceId: 'b', channelId: '0'}, undefined],
])('%s', async (_case, camera, strategyId) => {
  const phone = await signInToStore()
  const bindDeviceList = [{deviceCode: 'a'}, {deviceId: 'b', channelId: 1}]
  const fullPlan = {id: 1, grade: 'Basic', allowDeviceNum: 2, bindDeviceNum: 2, bindDeviceList}
  phone.cloud({answers: {[PLANS]: {items: [fullPlan], hasNext: false}}})
  const check = await checkUpgradeForIOS({deviceList: [camera]})
  expect(check.needUpgrade ? undefined : check.strategyId).toBe(strategyId)
})

test('requests the App Store plans only once for checks of several cameras at the same time', async () => {
  const phone = await signInToStore()
  await Promise.all([
    checkUpgradeForIOS({deviceList: [withBasicAppStorePlan]}),
    checkUpgradeForIOS({deviceList: [withFreePlanOffer]}),
  ])
  expect(phone.requests(PLANS)).toHaveLength(1)
})

test('requests no App Store plans on Android', async () => {
  const phone = await signInToStore({system: 'android'})
  expect(await checkUpgradeForIOS({deviceList: [withFreePlanOffer]})).toEqual({needUpgrade: false})
  expect(phone.requests()).toEqual([])
})
