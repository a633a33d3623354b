import {afterEach, expect, test, vi} from 'vitest'
import {parseFreePlans} from '../../core/goods/parseFreePlans'
import {parseDeviceStatus} from '../../core/records/parseDeviceStatus'
import type {UpgradeCheck} from './checkUpgradeForIOS'
import {type DeviceLandingDecision, decideDeviceLanding, type LandingFacts} from './decideDeviceLanding'

const edition = vi.hoisted(() => ({enabledSupportBuy: true, supportFree: true}))
vi.mock('../../core/settings/editionSwitches', async original => ({
  ...(await original<object>()),
  get enabledSupportBuy() {
    return edition.enabledSupportBuy
  },
  get supportFree() {
    return edition.supportFree
  },
}))
afterEach(() => void Object.assign(edition, {enabledSupportBuy: true, supportFree: true}))

interface Landing extends Partial<Omit<LandingFacts, 'status'>> {
  /** Server response with the status of the camera's plans. */
  status?: object
  expected: Pick<DeviceLandingDecision, 'showPage' | 'reason'>
}

const canGetFreePlan = {freeStrategyStatus: 'existNotUsed'}
/** The server marks cameras with a SIM card as `fourBall`. Cloud recording would consume their mobile data. */
const withSimCard = {fourBall: true}
// `freeRenewGoodsList` contains the camera's free trials.
const withoutTrial = parseFreePlans({freeRenewGoodsList: []})
const withTrial = parseFreePlans({freeRenewGoodsList: [{}]})
const upgrade: UpgradeCheck = {needUpgrade: true, upgradeInfo: {strategy: {grade: 'Basic'}, deviceList: [], places: 2}}

test.each<[string, Landing]>([
  [
    'a plan that expires soon, even if another plan has room for it',
    {
      status: {strategyStatus: 'soonExpired'},
      hasUnused: true,
      expected: {showPage: 'deviceManage', reason: 'usingStrategy'},
    },
  ],
  [
    'only an AI plan',
    {
      status: {aiInsightInfo: {strategyStatus: 'expiring'}},
      expected: {showPage: 'deviceManage', reason: 'usingStrategy'},
    },
  ],
  [
    'a purchased plan that has room for it',
    {status: canGetFreePlan, hasUnused: true, expected: {showPage: 'deviceManage', reason: 'hasUnused'}},
  ],
  ['no free plan', {expected: {showPage: 'Goods', reason: 'noFreeStrategy'}}],
  [
    'a free plan but also a SIM card',
    {status: {...canGetFreePlan, ...withSimCard}, expected: {showPage: 'Goods', reason: 'noFreeStrategy'}},
  ],
  [
    'an expired plan that qualifies for another free period',
    {
      status: {strategyStatus: 'expired', firstPeriodFree: 'true'},
      expected: {showPage: 'freeStrategy', reason: 'hasFreeStrategy'},
    },
  ],
  [
    'a free trial that renews, even if an App Store plan can be upgraded',
    {
      status: canGetFreePlan,
      appStore: {freePlans: withTrial, upgrade},
      expected: {showPage: 'freeStrategy', reason: 'hasFreeStrategy'},
    },
  ],
  [
    'a free plan and an App Store plan that can be upgraded',
    {
      status: canGetFreePlan,
      appStore: {freePlans: withoutTrial, upgrade},
      expected: {showPage: 'iosStrategyUpgrade', reason: 'supportIosStrategyUpgrade'},
    },
  ],
  [
    "a free plan and an App Store plan that can't be upgraded",
    {
      status: canGetFreePlan,
      appStore: {freePlans: withoutTrial, upgrade: {needUpgrade: false}},
      expected: {showPage: 'freeStrategy', reason: 'hasFreeStrategyAndCantUpgrade'},
    },
  ],
])('opens the right screen for a camera with %s', (_case, {status = {}, expected, ...facts}) => {
  const decision = decideDeviceLanding({status: parseDeviceStatus(status), hasUnused: false, ...facts})
  expect(decision).toMatchObject(expected)
})

test("opens the camera's service screen in an edition that offers neither paid nor free plans", () => {
  Object.assign(edition, {enabledSupportBuy: false, supportFree: false})
  const decision = decideDeviceLanding({status: parseDeviceStatus({}), hasUnused: false})
  expect(decision).toEqual({showPage: 'deviceManage', reason: 'notSupportFree'})
})
