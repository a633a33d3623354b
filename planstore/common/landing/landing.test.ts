import {signIn} from '@app/workbench/test/signIn'
import {expect, test, vi} from 'vitest'
import {fetchAppStoreAvailability} from '../../core/appStore/appStore'
import {caches} from '../../core/caches'
import {parseDeviceStatus} from '../../core/records/parseDeviceStatus'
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
  apple: {freeInfo: {freeRenewGoodsList}, upgrade: {needUpgrade}},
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

const camera = (deviceId: string) => ({deviceId, channelId: '0', productId: 'p-camera'})

test('chooses the right screen for cameras with different plans, and keeps the cached one when offline', async () => {
  const phone = await signIn()
  await fetchAppStoreAvailability()
  const pageOf = async (deviceId: string) =>
    (await fetchDeviceLanding({...camera(deviceId), enter_from: 'home'})).showPage
  expect([await pageOf('d1'), await pageOf('c28')]).toEqual(['deviceManage', 'Goods'])
  // The highest App Store plan includes only camera 23 and could be extended, but the free Starter plan takes
  // precedence.
  expect(await pageOf('c25')).toBe('freeStrategy')
  expect(await fetchDeviceLanding({...camera('c3'), enter_from: 'home'})).toMatchObject({
    showPage: 'iosStrategyUpgrade',
    upgradeInfo: {strategyId: 542, deviceList: [{deviceId: 'c23'}, {deviceId: 'c3'}]},
  })

  refreshDeviceStatus({deviceList: [{}, camera('c28')], enter_from: 'home'})
  await expect.poll(() => caches.deviceMiddleStoreNew.read(camera('c28'))?.data).toBe('Goods')
  phone.set({network: 'none'})
  refreshDeviceStatus({deviceList: [camera('c28'), camera('c29')], enter_from: 'home'})
  await expect.poll(() => phone.entries('request').filter(({status}) => status === 0).length).toBeGreaterThan(5)
  expect(caches.deviceMiddleStoreNew.read(camera('c28'))?.data).toBe('Goods')
  expect(caches.deviceMiddleStoreNew.read(camera('c29'))).toBeUndefined()
})

test('needs no upgrade for a camera in the plan, but one more slot for another camera', async () => {
  await signIn()
  await fetchAppStoreAvailability()
  const ask = (...ids: string[]) => checkUpgradeForIOS({deviceList: ids.map(camera), level: 'Basic'})
  expect(await ask('c10')).toMatchObject({needUpgrade: false, strategyId: 503})
  expect(await ask('c10', 'c3')).toMatchObject({
    needUpgrade: true,
    upgradeInfo: {strategyId: 503, deviceList: [{deviceId: 'c10'}, {deviceId: 'c3'}], places: 2},
  })
  // Camera 5 has two lenses.
  expect(await ask('c5')).toMatchObject({upgradeInfo: {strategyId: 503, places: 3}})
})

test('with ownPlanFirst, prefers the plan that includes the camera to plans of the requested grade', async () => {
  await signIn()
  await fetchAppStoreAvailability()
  const ask = (ownPlanFirst: boolean) => checkUpgradeForIOS({deviceList: [camera('c10')], level: 'Plus', ownPlanFirst})
  expect(await ask(true)).toMatchObject({needUpgrade: false, strategyId: 503})
  expect(await ask(false)).toMatchObject({needUpgrade: true, upgradeInfo: {strategyId: 542}})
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
  expect(phone.entries('request').filter(({method}) => method === list)).toHaveLength(3)
})

test('requests no App Store plans on Android', async () => {
  const phone = await signIn({system: 'android'})
  await fetchAppStoreAvailability()
  expect(await checkUpgradeForIOS({deviceList: [camera('c3')]})).toEqual({needUpgrade: false})
  expect(phone.entries('request')).toEqual([])
})
