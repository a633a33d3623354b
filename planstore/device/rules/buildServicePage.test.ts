import {signIn} from '@app/workbench/test/signIn'
import {beforeAll, expect, test} from 'vitest'
import {MONTH} from '../../core/goods/durations'
import {toGoods} from '../../core/goods/toGoods'
import {parseBenefits} from '../../core/records/parseBenefits'
import {parseDeviceStatus} from '../../core/records/parseDeviceStatus'
import {getBenefitEntries} from './benefitEntries'
import {
  buildServicePage,
  emptyServiceData,
  type ServiceData,
  type ServicePage,
  type ServicePageSettings,
} from './buildServicePage'
import {parseFreeOffers} from './freeOffers'
import type {BottomBarMode} from './getBottomBarMode'

// Simulate a current host app, as old ones support fewer benefits.
beforeAll(() => signIn())

const defaultSettings = {userId: 'robin', supportFree: true, enabledSupportBuy: true, canSetUpAgents: true}
const ownCamera = {deviceOwnerId: 'robin', supportAiInsight: true}
const sharedCamera = {...ownCamera, deviceOwnerId: 'sam'}

interface PageOptions {
  /** Response with the camera's plans. By default, it's the user's own camera without a plan. */
  status?: object
  /** Responses to the other requests. */
  serviceData?: Partial<ServiceData>
  settings?: Partial<ServicePageSettings>
}

function buildPage({status, serviceData, settings}: PageOptions) {
  const parsedStatus = parseDeviceStatus({deviceInfo: ownCamera, strategyStatus: 'notExist', ...status})
  return buildServicePage(
    {...emptyServiceData, status: parsedStatus, ...serviceData},
    {...defaultSettings, ...settings},
  )
}

const plusPlan = {grade: 'Plus', serviceTime: MONTH}
const renewingPlusPlan = {...plusPlan, renewFlag: true}
const createAiInsight = (strategyStatus: string) => ({strategyStatus, strategyInfo: {serviceTime: MONTH}})
const renewingAiInsight = {strategyStatus: 'using', strategyInfo: {serviceTime: MONTH, renewFlag: true}}

/** Returns the status of each plan on the card, by grade. */
const getShownPlans = ({cardPlans}: ServicePage) =>
  Object.fromEntries(cardPlans.map(({plan, status}) => [plan.grade, status]))

test.each([
  [
    'both of two active plans',
    {
      status: {strategyStatus: 'using', strategyList: [plusPlan], aiInsightInfo: createAiInsight('using')},
      plans: {Plus: 'using', aiinsight: 'using'},
    },
  ],
  [
    'the same status for two plans that end soon, although the server sends "expiring" for AI insight',
    {
      status: {strategyStatus: 'soonExpired', strategyList: [plusPlan], aiInsightInfo: createAiInsight('expiring')},
      plans: {Plus: 'soonExpired', aiinsight: 'soonExpired'},
    },
  ],
  [
    'only AI insight if the active cloud plan has an empty record',
    {
      status: {strategyStatus: 'using', strategyList: [{}], aiInsightInfo: createAiInsight('using')},
      plans: {aiinsight: 'using'},
    },
  ],
  [
    'only AI insight if the cloud plan has expired',
    {
      status: {strategyStatus: 'expired', strategyList: [plusPlan], aiInsightInfo: createAiInsight('expiring')},
      plans: {aiinsight: 'soonExpired'},
    },
  ],
  [
    'an expired plan if no other one is active',
    {status: {strategyStatus: 'expired', strategyList: [plusPlan]}, plans: {Plus: 'expired'}},
  ],
])('shows %s', (_case, {status, plans}) => {
  expect(getShownPlans(buildPage({status}))).toEqual(plans)
})

// The server has several names for a plan that ends soon. Of these, only "expiring" counts as active for AI insight.
test('shows no plan if the status of AI insight is "soonExpire"', () => {
  const page = buildPage({status: {aiInsightInfo: createAiInsight('soonExpire')}})
  expect(page).toMatchObject({packageUsing: false, displayStrategyStatus: 'notExist'})
})

test('formats the dates of AI insight, which are sent in milliseconds as numbers or strings', () => {
  const noon = new Date(2026, 5, 11, 12).getTime()
  const strategyInfo = {serviceTime: MONTH, startTime: noon, endTime: String(noon)}
  const {firstStrategy} = buildPage({status: {aiInsightInfo: {strategyStatus: 'using', strategyInfo}}})
  expect(firstStrategy).toMatchObject({startTime: '2026/06/11', endTime: '2026/06/11'})
})

const freePlanToClaim = {freeStrategyStatus: 'existNotUsed'}
const freeFirstPeriod = {strategyStatus: 'expired', firstPeriodFree: true}

test.each<[string, PageOptions & {mode: BottomBarMode}]>([
  [
    "sells plans if the current one doesn't renew",
    {status: {strategyStatus: 'using', strategyList: [plusPlan]}, mode: 'buy'},
  ],
  [
    'sells nothing if the current plan renews',
    {status: {strategyStatus: 'using', strategyList: [renewingPlusPlan]}, mode: 'none'},
  ],
  [
    'sells nothing if the current plan renews, even if AI insight ends soon',
    {
      status: {strategyStatus: 'using', strategyList: [renewingPlusPlan], aiInsightInfo: createAiInsight('expiring')},
      mode: 'none',
    },
  ],
  ['sells plans even if AI insight renews', {status: {aiInsightInfo: renewingAiInsight}, mode: 'buy'}],
  ['offers a free plan that can be claimed', {status: freePlanToClaim, mode: 'tryFree'}],
  [
    'sells plans in an edition without free plans',
    {status: freePlanToClaim, settings: {supportFree: false}, mode: 'buy'},
  ],
  ['offers no free plan if the camera uses mobile data', {status: {...freePlanToClaim, fourBall: true}, mode: 'buy'}],
  [
    'offers no free plan if the camera has unlimited mobile data',
    {status: {...freePlanToClaim, unlimitedFlowFlag: true}, mode: 'buy'},
  ],
  [
    'prefers a free first period over a free plan',
    {status: {...freePlanToClaim, ...freeFirstPeriod}, mode: 'renewFree'},
  ],
  [
    'sells nothing for a shared camera with an active plan',
    {status: {deviceInfo: sharedCamera, strategyStatus: 'using', strategyList: [plusPlan]}, mode: 'none'},
  ],
  [
    'sells plans for a shared camera with an expired plan',
    {status: {deviceInfo: sharedCamera, strategyStatus: 'expired', strategyList: [plusPlan]}, mode: 'buy'},
  ],
])('the bottom bar %s', (_case, {mode, ...options}) => {
  expect(buildPage(options).mode).toBe(mode)
})

// Copied, because TypeScript doesn't accept the interface `Goods` as a `CheapestOffer`.
const paidOffers = {recommendedStrategyList: [{...toGoods({goodsId: 'monthly'})}]}

test('recommends paid offers for a camera without a plan', () => {
  expect(buildPage({serviceData: paidOffers}).showRecommendGoods).toBe(true)
})

test('recommends a plan with a free first period instead of paid offers', () => {
  const free = parseFreeOffers({freeRenewGoodsList: [{goodsId: 'firstMonthFree'}]})
  const page = buildPage({status: freeFirstPeriod, serviceData: {...paidOffers, free}})
  expect(page).toMatchObject({showRecommendFree: true, showRecommendGoods: false})
})

test("sells nothing before the camera's plans are known", () => {
  const page = buildServicePage({...emptyServiceData, ...paidOffers}, defaultSettings)
  expect(page).toMatchObject({mode: 'none', mayBuy: false, showRecommendGoods: false})
})

const allBenefits = [
  'storageStrategy',
  'localRecordDownload',
  'deviceShareStrategy',
  'securityReportStrategy',
  'shapeDetection',
  'inspectionStrategy',
  'humanAlarmStrategy',
  'descriptiveAlert',
]

/** With these responses, the camera's owner sees the entries for the agent and for shape detection. */
const servicesOff: Partial<ServiceData> = {agentDevices: [{status: 'NONE'}], shapeDetectionOpen: false}

test.each<[string, PageOptions & {entries: string[]}]>([
  ['no entries without benefits', {entries: []}],
  [
    "no entry for a benefit that isn't spelled exactly as expected",
    {status: {extraRights: ['StorageStrategy', 'inspectionStrategy']}, entries: ['inspection']},
  ],
  [
    'all entries, although the benefits come from three lists',
    {
      status: {
        strategyStatus: 'using',
        extraRights: ['storageStrategy', 'localRecordDownload', 'deviceShareStrategy'],
        collectRights: ['deviceShareStrategy', 'securityReportStrategy', 'shapeDetection', 'inspectionStrategy'],
        aiInsightInfo: {strategyInfo: {rightsList: ['humanAlarmStrategy', 'descriptiveAlert']}},
        // Enough for the entry "filter", which then leads to the switch.
        messagePushFilter: 'off',
      },
      serviceData: servicesOff,
      entries: [
        'agent',
        'shapes',
        'storage',
        'videoSearch',
        'alerts',
        'filter',
        'report',
        'inspection',
        'download',
        'share',
      ],
    },
  ],
  [
    'no entries for the benefits of expired AI insight',
    {
      status: {aiInsightInfo: {strategyStatus: 'expired', strategyInfo: {rightsList: allBenefits}}},
      serviceData: servicesOff,
      entries: [],
    },
  ],
  [
    'neither an agent nor shape detection for a shared camera',
    {
      status: {deviceInfo: sharedCamera, extraRights: allBenefits},
      serviceData: servicesOff,
      entries: ['storage', 'videoSearch', 'alerts', 'report', 'inspection', 'download', 'share'],
    },
  ],
  [
    "no descriptive alerts if the camera doesn't support them",
    {status: {deviceInfo: {...ownCamera, supportAiInsight: false}, extraRights: ['descriptiveAlert']}, entries: []},
  ],
])('lists %s', (_case, {entries, ...options}) => {
  const listedEntries = getBenefitEntries(buildPage(options))
  expect(listedEntries.map(({name}) => name)).toEqual(entries)
})

test.each([
  [
    'says that the camera lacks benefits if it supports fewer than its plan has',
    {supportedBenefits: ['storage'], isShown: true},
  ],
  [
    "doesn't say that the camera lacks benefits if it supports as many, even under other names",
    {supportedBenefits: ['cloud', 'push'], isShown: false},
  ],
])('%s', (_case, {supportedBenefits, isShown}) => {
  const rightsList = parseBenefits([{rightsType: 'storage'}, {rightsType: 'alerts'}])
  const page = buildPage({serviceData: {rightsList, deviceRightsList: supportedBenefits}})
  expect(page.showLessRights).toBe(isShown)
})

test.each([
  ["opens the agent's report", {scene: 'YARD', opensAgentReport: true}],
  ["doesn't open the report of an agent for other purposes", {scene: 'OTHER', opensAgentReport: false}],
])('the image of the day %s', (_case, {scene, opensAgentReport}) => {
  const page = buildPage({serviceData: {agentDevices: [{status: 'EXISTED', scene}]}})
  expect(page.opensAgentReport).toBe(opensAgentReport)
})
