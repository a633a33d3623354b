import {expect, test} from 'vitest'
import {toGoods} from '../../core/goods/toGoods'
import {parseDeviceStatus} from '../../core/records/parseDeviceStatus'
import {parseFreeOffers} from '../rules/freeOffers'
import {type AlertOfferLandingFacts, decideAlertOfferLanding, type RenewalAndUpgrades} from './decideAlertOfferLanding'

/** The only grade with the alerts that the entry point advertises. */
const plusOffer = toGoods({grade: 'Plus'})
const basicOffer = toGoods({grade: 'Basic'})

const serviceScreen = {name: 'vipStrategyServiceDetail'}
const freePlansScreen = {name: 'vipStrategyActivateFreeRenewStrategy'}
const introductionToBuy = {params: {introduceType: 'buy', showGoodsList: [plusOffer]}}
const introductionToUpgrade = {params: {introduceType: 'upgrade', showGoodsList: [plusOffer]}}
const introductionToAppStore = {params: {introduceType: 'iosRenew'}}

interface LandingOptions {
  /** Response with the camera's plans. By default, it has none. */
  status?: object
  facts?: Partial<AlertOfferLandingFacts>
  /** Grade of the free plan that can be claimed. */
  freeGrade?: string
  /** How the current plan renews. By default, it can be upgraded. */
  renewal?: Partial<RenewalAndUpgrades>
}

const decide = ({status, facts, freeGrade, renewal}: LandingOptions) =>
  decideAlertOfferLanding(
    {
      status: parseDeviceStatus({strategyStatus: 'notExist', ...status}),
      goods: [plusOffer, basicOffer],
      alertLevels: ['plus'],
      isShare: false,
      supportFree: true,
      checkProFree: false,
      ...facts,
    },
    {
      fetchFreeOffers: async () => parseFreeOffers({canFree: true, freeGoodsInfo: {specObject: {level: freeGrade}}}),
      fetchRenewalAndUpgrades: async () => ({
        renewFlag: true,
        payType: 'card',
        canUpgrade: true,
        upgradeGoods: [plusOffer, basicOffer],
        ...renewal,
      }),
    },
  )

const freePlanToClaim = {freeStrategyStatus: 'existNotUsed'}
/** The entry point accepts a free plan only if it has the alerts. */
const alertsRequired = {checkProFree: true}

test.each<[string, LandingOptions & {expected: object}]>([
  ['opens the free plans if one can be claimed', {status: freePlanToClaim, expected: freePlansScreen}],
  [
    'opens the free plans if the alerts are required and a free plan has them',
    {status: freePlanToClaim, facts: alertsRequired, freeGrade: 'Plus', expected: freePlansScreen},
  ],
  [
    'sells a plan if the alerts are required, but the free plan lacks them',
    {status: freePlanToClaim, facts: alertsRequired, freeGrade: 'Basic', expected: introductionToBuy},
  ],
  [
    'opens the service screen if the alerts are required, but neither the free plan nor an offer has them',
    {status: freePlanToClaim, facts: {...alertsRequired, goods: []}, freeGrade: 'Basic', expected: serviceScreen},
  ],
  [
    'sells a plan in an edition without free plans',
    {status: freePlanToClaim, facts: {supportFree: false}, expected: introductionToBuy},
  ],
  [
    // Such a camera can't have a plan, which its service screen explains.
    'opens the service screen if the camera has unlimited mobile data',
    {status: {unlimitedFlowFlag: true}, expected: serviceScreen},
  ],
])('for a camera without a plan, %s', async (_case, {expected, ...options}) => {
  expect(await decide(options)).toMatchObject(expected)
})

const basicPlan = {strategyStatus: 'using', strategyList: [{id: 1, grade: 'Basic'}]}
/** Cameras only get the alerts of their plan if they support AI insight. */
const planWithAlerts = {...basicPlan, DescriptiveAlert: true, deviceInfo: {supportAiInsight: true}}
/** Kim's camera, with a plan that `planOwner` bought. */
const buildSharedCamera = ({planOwner}: {planOwner: string}) => ({
  strategyStatus: 'using',
  strategyList: [{id: 1, grade: 'Basic', strategyOwnerId: planOwner}],
  deviceInfo: {deviceOwnerId: 'kim'},
})

test.each<[string, LandingOptions & {expected: object}]>([
  ['offers to upgrade it if it renews', {status: basicPlan, expected: introductionToUpgrade}],
  [
    'leads to the App Store if it renews there',
    {status: basicPlan, renewal: {payType: 'ApplePay'}, expected: introductionToAppStore},
  ],
  [
    "opens the service screen if it renews but can't be upgraded",
    {status: basicPlan, renewal: {canUpgrade: false}, expected: serviceScreen},
  ],
  [
    'opens the service screen if it belongs to the owner of a shared camera',
    {status: buildSharedCamera({planOwner: 'kim'}), facts: {isShare: true}, expected: serviceScreen},
  ],
  [
    'offers to upgrade it if the user bought it for a shared camera',
    {status: buildSharedCamera({planOwner: 'robin'}), facts: {isShare: true}, expected: introductionToUpgrade},
  ],
  [
    "sells another plan if it doesn't renew",
    {status: basicPlan, renewal: {renewFlag: false}, expected: introductionToBuy},
  ],
  [
    "opens the service screen if it doesn't renew but includes the alerts",
    {status: planWithAlerts, renewal: {renewFlag: false}, expected: serviceScreen},
  ],
  ['opens the service screen if it renews and includes the alerts', {status: planWithAlerts, expected: serviceScreen}],
  [
    'opens the service screen if it is only AI insight',
    {status: {aiInsightInfo: {strategyStatus: 'expiring'}}, expected: serviceScreen},
  ],
])('for a camera with a plan, %s', async (_case, {expected, ...options}) => {
  expect(await decide(options)).toMatchObject(expected)
})
