import {session} from '@app/runtime/session'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test, vi} from 'vitest'
import {askWhetherAppStoreSells} from '../../core/appStore/appStore'
import {caches} from '../../core/caches'
import {readDeviceStatus} from '../../core/records/readDeviceStatus'
import {checkUpgradeForIOS} from './checkUpgradeForIOS'
import {deviceLanding, type LandingFacts} from './deviceLanding'
import {getDeviceLanding} from './getDeviceLanding'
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
  ['a plan that soon ends', {strategyStatus: 'soonExpired'}, {unused: true}, 'deviceManage usingStrategy'],
  ['an AI plan alone', {aiInsightInfo: {strategyStatus: 'expiring'}}, {}, 'deviceManage usingStrategy'],
  ['a plan that waits', free, {unused: true}, 'deviceManage hasUnused'],
  ['nothing free', {}, {}, 'Goods noFreeStrategy'],
  ['a free plan for a SIM card', {...free, fourBall: true}, {}, 'Goods noFreeStrategy'],
  ['a free period again', {strategyStatus: 'expired', firstPeriodFree: 'true'}, {}, 'freeStrategy hasFreeStrategy'],
  ['a free plan that renews', free, apple([{}], true), 'freeStrategy hasFreeStrategy'],
  ['a plan that can grow', free, apple([], true), 'iosStrategyUpgrade supportIosStrategyUpgrade'],
  ['a plan that can not', free, apple([], false), 'freeStrategy hasFreeStrategyAndCantUpgrade'],
])('with %s', (_case, status, facts, landing) => {
  const {showPage, reason} = deviceLanding({status: readDeviceStatus(status), unused: false, ...facts})
  expect(`${showPage} ${reason}`).toBe(landing)
})

test('an edition that neither sells nor gives shows the camera', () => {
  Object.assign(edition, {sells: false, gives: false})
  expect(deviceLanding({status: readDeviceStatus({}), unused: false}).reason).toBe('notSupportFree')
  Object.assign(edition, {sells: true, gives: true})
})

const camera = (deviceId: string) => ({deviceId, channelId: '0', productId: 'p-camera'})

test('the household: who lands where', async () => {
  const phone = simulatePhone()
  await session.refresh()
  await askWhetherAppStoreSells()
  const pageOf = async (deviceId: string) =>
    (await getDeviceLanding({...camera(deviceId), enter_from: 'home'})).showPage
  expect([await pageOf('d1'), await pageOf('c28')]).toEqual(['deviceManage', 'Goods'])
  // The best plan from the App Store is for Camera 23 alone; offers for more cameras exist. Starter is free all the same.
  expect(await pageOf('c25')).toBe('freeStrategy')
  expect(await getDeviceLanding({...camera('c3'), enter_from: 'home'})).toMatchObject({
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

test('a camera that has its plan already needs none, and another grows it by one', async () => {
  simulatePhone()
  await session.refresh()
  await askWhetherAppStoreSells()
  const ask = (...ids: string[]) => checkUpgradeForIOS({deviceList: ids.map(camera), level: 'Basic'})
  expect(await ask('c10')).toMatchObject({needUpgrade: false, strategyId: 503})
  expect(await ask('c10', 'c3')).toMatchObject({
    needUpgrade: true,
    upgradeInfo: {strategyId: 503, deviceList: [{deviceId: 'c10'}, {deviceId: 'c3'}], places: 2},
  })
  // Camera 5 has two lenses.
  expect(await ask('c5')).toMatchObject({upgradeInfo: {strategyId: 503, places: 3}})
})

test('before the plans of a grade comes the one that a camera has, where that is wanted', async () => {
  simulatePhone()
  await session.refresh()
  await askWhetherAppStoreSells()
  const ask = (ownPlanFirst: boolean) => checkUpgradeForIOS({deviceList: [camera('c10')], level: 'Plus', ownPlanFirst})
  expect(await ask(true)).toMatchObject({needUpgrade: false, strategyId: 503})
  expect(await ask(false)).toMatchObject({needUpgrade: true, upgradeInfo: {strategyId: 542}})
})

test('a plan has a camera by either name of its id, and each of its lenses for itself', async () => {
  const phone = simulatePhone()
  await session.refresh()
  await askWhetherAppStoreSells()
  const list = 'vas.protect.UserStrategyPageListFilter'
  const bindDeviceList = [{deviceCode: 'a'}, {deviceId: 'b', channelId: 1}]
  const items = [{id: 1, grade: 'Basic', allowDeviceNum: 2, bindDeviceNum: 2, bindDeviceList}]
  phone.cloud({answers: {[list]: {items, hasNext: false}}})
  const planOf = async (deviceId: string, channelId: string) =>
    (await checkUpgradeForIOS({deviceList: [{deviceId, channelId}]})).strategyId
  expect([await planOf('a', '0'), await planOf('b', '1'), await planOf('b', '0')]).toEqual([1, 1, undefined])
  expect(phone.entries('request').filter(({method}) => method === list)).toHaveLength(3)
})

test('without the App Store nothing is asked about its plans', async () => {
  const phone = simulatePhone({system: 'android'})
  await session.refresh()
  await askWhetherAppStoreSells()
  expect(await checkUpgradeForIOS({deviceList: [camera('c3')]})).toEqual({needUpgrade: false})
  expect(phone.entries('request')).toEqual([])
})
