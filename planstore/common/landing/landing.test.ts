import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {signIn} from '@app/workbench/test/signIn'
import {expect, test, vi} from 'vitest'
import {fetchAppStoreAvailability} from '../../core/appStore/appStore'
import {caches} from '../../core/caches'
import {parseFreePlans} from '../../core/goods/parseFreePlans'
import {parseDeviceStatus} from '../../core/records/parseDeviceStatus'
import type {DeviceRef} from '../../core/types'
import {checkUpgradeForIOS} from './checkUpgradeForIOS'
import {decideDeviceLanding, type LandingFacts} from './decideDeviceLanding'
import {fetchDeviceLanding} from './fetchDeviceLanding'
import {refreshDeviceStatus} from './refreshDevices'

const edition = vi.hoisted(() => ({sells: true, gives: true}))
vi.mock('../../core/settings/editionSwitches', async original => ({
  ...(await original<object>()),
  get enabledSupportBuy() {
    return edition.sells
  },
  get supportFree() {
    return edition.gives
  },
}))

const free = {freeStrategyStatus: 'existNotUsed'}
const apple = (freeRenewGoodsList: unknown[], needUpgrade: boolean): Partial<LandingFacts> => ({
  apple: {freePlans: parseFreePlans({freeRenewGoodsList}), upgrade: {needUpgrade}},
})

test.each<[string, object, Partial<LandingFacts>, string]>([
  ['a plan that expires soon', {strategyStatus: 'soonExpired'}, {unused: true}, 'deviceManage usingStrategy'],
  ['only an AI plan', {aiInsightInfo: {strategyStatus: 'expiring'}}, {}, 'deviceManage usingStrategy'],
  ['a purchased plan with room for the camera', free, {unused: true}, 'deviceManage hasUnused'],
  ['no free plan', {}, {}, 'Goods noFreeStrategy'],
  ['a free plan but a camera with a SIM card', {...free, fourBall: true}, {}, 'Goods noFreeStrategy'],
  [
    'an expired plan that qualifies for another free period',
    {strategyStatus: 'expired', firstPeriodFree: 'true'},
    {},
    'freeStrategy hasFreeStrategy',
  ],
  ['a free trial that renews', free, apple([{}], true), 'freeStrategy hasFreeStrategy'],
  ['an App Store plan that can be upgraded', free, apple([], true), 'iosStrategyUpgrade supportIosStrategyUpgrade'],
  ["an App Store plan that can't be upgraded", free, apple([], false), 'freeStrategy hasFreeStrategyAndCantUpgrade'],
])('opens the right screen for %s', (_case, status, facts, landing) => {
  const {showPage, reason} = decideDeviceLanding({status: parseDeviceStatus(status), unused: false, ...facts})
  expect(`${showPage} ${reason}`).toBe(landing)
})

test("opens the camera's service screen in an edition that offers neither paid nor free plans", () => {
  Object.assign(edition, {sells: false, gives: false})
  expect(decideDeviceLanding({status: parseDeviceStatus({}), unused: false}).reason).toBe('notSupportFree')
  Object.assign(edition, {sells: true, gives: true})
})

const {
  frontDoor,
  withFreePlanOffer,
  thirdWithFreePlanOffer,
  withStarterOffer,
  addableByAppStoreUpgrade,
  withBasicAppStorePlan,
  withPlusAppStorePlan,
  withTwoLenses,
} = sampleCameras
const {basicInAppStore, plusInAppStore} = samplePlans

test('chooses the right screen for cameras with different plans, and keeps the cached one when offline', async () => {
  const phone = await signIn()
  await fetchAppStoreAvailability()
  const pageOf = async (camera: DeviceRef) => (await fetchDeviceLanding({...camera, enter_from: 'home'})).showPage
  expect([await pageOf(frontDoor), await pageOf(addableByAppStoreUpgrade)]).toEqual(['deviceManage', 'Goods'])
  // The highest App Store plan includes only one camera and could be extended, but the free Starter plan takes
  // precedence.
  expect(await pageOf(withStarterOffer)).toBe('freeStrategy')
  expect(await fetchDeviceLanding({...withFreePlanOffer, enter_from: 'home'})).toMatchObject({
    showPage: 'iosStrategyUpgrade',
    upgradeInfo: {strategyId: plusInAppStore.id, deviceList: [withPlusAppStorePlan, withFreePlanOffer]},
  })

  refreshDeviceStatus({deviceList: [{}, addableByAppStoreUpgrade], enter_from: 'home'})
  await expect.poll(() => caches.deviceMiddleStoreNew.read(addableByAppStoreUpgrade)?.data).toBe('Goods')
  phone.set({network: 'none'})
  refreshDeviceStatus({deviceList: [addableByAppStoreUpgrade, thirdWithFreePlanOffer], enter_from: 'home'})
  await expect.poll(() => phone.requests().filter(({status}) => status === 0).length).toBeGreaterThan(5)
  expect(caches.deviceMiddleStoreNew.read(addableByAppStoreUpgrade)?.data).toBe('Goods')
  expect(caches.deviceMiddleStoreNew.read(thirdWithFreePlanOffer)).toBeUndefined()
})

test('needs no upgrade for a camera in the plan, but one more slot for another camera', async () => {
  await signIn()
  await fetchAppStoreAvailability()
  const ask = (...deviceList: DeviceRef[]) => checkUpgradeForIOS({deviceList, level: 'Basic'})
  const strategyId = basicInAppStore.id
  expect(await ask(withBasicAppStorePlan)).toMatchObject({needUpgrade: false, strategyId})
  expect(await ask(withBasicAppStorePlan, withFreePlanOffer)).toMatchObject({
    needUpgrade: true,
    upgradeInfo: {strategyId, deviceList: [withBasicAppStorePlan, withFreePlanOffer], places: 2},
  })
  expect(await ask(withTwoLenses)).toMatchObject({upgradeInfo: {strategyId, places: 3}})
})

test('with ownPlanFirst, prefers the plan that includes the camera to plans of the requested grade', async () => {
  await signIn()
  await fetchAppStoreAvailability()
  const ask = (ownPlanFirst: boolean) =>
    checkUpgradeForIOS({deviceList: [withBasicAppStorePlan], level: 'Plus', ownPlanFirst})
  expect(await ask(true)).toMatchObject({needUpgrade: false, strategyId: basicInAppStore.id})
  expect(await ask(false)).toMatchObject({needUpgrade: true, upgradeInfo: {strategyId: plusInAppStore.id}})
})

test("finds a plan's cameras by deviceCode or deviceId, and each lens separately", async () => {
  const phone = await signIn()
  await fetchAppStoreAvailability()
  const list = 'vas.protect.UserStrategyPageListFilter'
  const bindDeviceList = [{deviceCode: 'a'}, {deviceId: 'b', channelId: 1}]
  const items = [{id: 1, grade: 'Basic', allowDeviceNum: 2, bindDeviceNum: 2, bindDeviceList}]
  phone.cloud({answers: {[list]: {items, hasNext: false}}})
  const planOf = async (deviceId: string, channelId: string) =>
    (await checkUpgradeForIOS({deviceList: [{deviceId, channelId}]})).strategyId
  expect([await planOf('a', '0'), await planOf('b', '1'), await planOf('b', '0')]).toEqual([1, 1, undefined])
  expect(phone.requests(list)).toHaveLength(3)
})

test('requests no App Store plans on Android', async () => {
  const phone = await signIn({system: 'android'})
  await fetchAppStoreAvailability()
  expect(await checkUpgradeForIOS({deviceList: [withFreePlanOffer]})).toEqual({needUpgrade: false})
  expect(phone.requests()).toEqual([])
})
