import {signIn} from '@app/workbench/test/signIn'
import {beforeAll, expect, test} from 'vitest'
import {parseBenefits} from '../../core/records/parseBenefits'
import {parseDeviceStatus} from '../../core/records/parseDeviceStatus'
import {getBenefitEntries} from './benefitEntries'
import {buildServicePage, emptyServiceData, type ServiceData} from './buildServicePage'
import {parseCachedFreePlan, parseFreeOffers} from './freeOffers'

// Simulate a current host app, as old ones support fewer benefits.
beforeAll(() => signIn())

const MONTH = 2_678_400
const settings = {userId: 'robin', supportFree: true, enabledSupportBuy: true, canSetUpAgents: true}
const owned = {deviceOwnerId: 'robin', supportAiInsight: true}
const buildPage = (sent: object, more: Partial<ServiceData> = {}, own: object = {}) =>
  buildServicePage(
    {...emptyServiceData, status: parseDeviceStatus({deviceInfo: owned, strategyStatus: 'notExist', ...sent}), ...more},
    {...settings, ...own},
  )
const plan = (strategyStatus: string, fields: object = {grade: 'Plus', serviceTime: MONTH}) => ({
  strategyStatus,
  strategyList: [fields],
})
const insight = (strategyStatus: string, renewFlag = false) => ({
  aiInsightInfo: {strategyStatus, strategyInfo: {serviceTime: MONTH, renewFlag}},
})
const claim = {freeStrategyStatus: 'existNotUsed'}
const withFreeFirstPeriod = {firstPeriodFree: true, strategyStatus: 'expired'}
const shared = {deviceInfo: {...owned, deviceOwnerId: 7}}

test.each<[string, object, string, string, object?]>([
  [
    'shows a card for each of two plans',
    {...plan('using'), ...insight('using')},
    'plus using + aiinsight using',
    'buy',
  ],
  [
    'shows the same status for two expiring plans',
    {...plan('soonExpired'), ...insight('expiring')},
    'plus soonExpired + aiinsight soonExpired',
    'buy',
  ],
  [
    'shows AI insight if the active cloud plan has an empty record',
    {...plan('using', {}), ...insight('using')},
    'aiinsight using',
    'buy',
  ],
  [
    'shows expiring AI insight instead of an expired plan',
    {...plan('expired'), ...insight('expiring')},
    'aiinsight soonExpired',
    'buy',
  ],
  ['sells plans even if AI insight renews', insight('using', true), 'aiinsight using', 'buy'],
  ["shows no plan if the status of AI insight doesn't count as active", insight('soonExpire'), ' notExist', 'buy'],
  [
    'sells nothing if the plan renews',
    plan('using', {grade: 'Plus', serviceTime: MONTH, renewFlag: 'true'}),
    'plus using',
    'none',
  ],
  [
    'sells nothing if the plan renews, even if AI insight expires',
    {...plan('using', {grade: 'Plus', serviceTime: MONTH, renewFlag: true}), ...insight('expiring')},
    'plus using + aiinsight soonExpired',
    'none',
  ],
  ['offers a free plan that can be claimed', claim, ' notExist', 'tryFree'],
  ['sells plans in an edition without free plans', claim, ' notExist', 'buy', {supportFree: false}],
  ['offers no free plan if the camera uses mobile data', {...claim, fourBall: true}, ' notExist', 'buy'],
  [
    'offers no free plan if the camera has unlimited mobile data',
    {...claim, unlimitedFlowFlag: true},
    ' notExist',
    'buy',
  ],
  ['prefers a free first period over a free plan', {...claim, ...withFreeFirstPeriod}, ' expired', 'renewFree'],
  ['sells nothing for a shared camera with an active plan', {...plan('using'), ...shared}, 'plus using', 'none'],
  ['sells plans for a shared camera with an expired plan', {...plan('expired'), ...shared}, 'plus expired', 'buy'],
])('%s', (_case, sent, cards, mode, own) => {
  const page = buildPage(sent, {}, own)
  const {vip, vipStatus, ai, aiStatus} = page.cards ?? {}
  const shown = page.cards
    ? `${vip?.grade} ${vipStatus} + ${ai?.grade} ${aiStatus}`
    : `${page.currentStrategyForFooter.grade} ${page.displayStrategyStatus}`
  expect([shown.toLowerCase(), page.mode]).toEqual([cards.toLowerCase(), mode])
})

test('formats the dates of AI insight, which are sent in milliseconds as numbers or strings', () => {
  const noon = new Date(2026, 5, 11, 12).getTime()
  const strategyInfo = {serviceTime: MONTH, startTime: noon, endTime: String(noon)}
  const {firstStrategy} = buildPage({aiInsightInfo: {strategyStatus: 'using', strategyInfo}})
  expect(firstStrategy).toMatchObject({startTime: '2026/06/11', endTime: '2026/06/11'})
})

test('offers nothing before the first response', () => {
  expect(buildServicePage(emptyServiceData, settings)).toMatchObject({
    mode: 'none',
    mayBuy: false,
    showRecommendGoods: false,
  })
  expect(buildPage({}, {recommendedStrategyList: [{}] as never}).showRecommendGoods).toBe(true)
})

const offer = (level: string, serviceTime: number) => ({
  salePrice: 9.99,
  curName: 'US',
  curSymbol: '$',
  firstFreeSpecObject: {level, serviceTime},
})
test('prefers the lowest grade among offers with a free first period, then a free month', () => {
  const best = (...freeRenewGoodsList: unknown[]) => parseFreeOffers({freeRenewGoodsList}).renew
  expect(best(offer('Plus', MONTH), offer('starter', 12 * MONTH))?.level).toBe('starter')
  expect(best(offer('Pro', MONTH), null, offer('Plus', 12 * MONTH))).toMatchObject({level: 'Plus', currency: 'US$'})
  expect(best({}, offer('Basic', MONTH))?.serviceTime).toBe(MONTH)
  const yearly = {...offer('Basic', MONTH), specObject: {serviceTime: 12 * MONTH}}
  expect(best(yearly)).toMatchObject({serviceTime: MONTH, laterTime: 12 * MONTH})
  expect([best({salePrice: '9.99'}), best({salePrice: 0})].map(found => found?.salePrice)).toEqual(['9.99', undefined])
  expect(parseFreeOffers('down')).toEqual({sent: {}, levels: []})
  const free = parseFreeOffers({freeRenewGoodsList: [offer('Entry', MONTH)]})
  expect(buildPage(withFreeFirstPeriod, {free})).toMatchObject({showRecommendFree: true, showRecommendGoods: false})
})

test('parses a free plan that can be claimed, from the response and from the cache', () => {
  const freeGoodsInfo = {specObject: {level: 'Plus', channelNum: 2}}
  const free = {level: 'Plus', allowDeviceNum: 2, isFreeStrategy: true, hasBindGoods: false}
  const {card} = parseFreeOffers({canFree: 'true', freeGoodsInfo})
  expect([card, parseCachedFreePlan(card)]).toMatchObject([free, free])
  expect(parseFreeOffers({canFree: true, freeRenewGoodsList: [{}]}).card?.hasBindGoods).toBe(true)
  expect([parseFreeOffers({freeGoodsInfo}).card, parseCachedFreePlan({level: 'Plus'})]).toEqual([undefined, undefined])
})

const all = [
  ...['storageStrategy', 'localRecordDownload', 'deviceShareStrategy', 'securityReportStrategy', 'shapeDetection'],
  ...['inspectionStrategy', 'humanAlarmStrategy', 'descriptiveAlert'],
]
test.each<[string, object, Partial<ServiceData>, string]>([
  ['nothing', {}, {}, ''],
  [
    'ignores a name with the wrong capitalization',
    {extraRights: ['StorageStrategy', 'inspectionStrategy']},
    {},
    'inspection',
  ],
  [
    'merges three lists of benefits',
    {
      ...plan('using'),
      extraRights: all.slice(0, 3),
      collectRights: all.slice(2, 6),
      aiInsightInfo: {strategyInfo: {rightsList: all.slice(6)}},
      messagePushFilter: 'off',
    },
    {agentDevices: [{status: 'NONE'}], shapeDetectionOpen: false},
    'agent shapes storage videoSearch alerts filter report inspection download share',
  ],
  [
    'ignores those of expired AI insight',
    {...plan('using'), aiInsightInfo: {strategyStatus: 'expired', strategyInfo: {rightsList: all.slice(6)}}},
    {agentDevices: []},
    '',
  ],
  [
    'includes neither an agent nor shape detection for a shared camera',
    {...shared, extraRights: all},
    {agentDevices: [], shapeDetectionOpen: true},
    'storage videoSearch alerts report inspection download share',
  ],
  [
    "ignores descriptive alerts that the camera doesn't support",
    {deviceInfo: {deviceOwnerId: 'robin'}, extraRights: ['DescriptiveAlert'], humanAlarmStrategy: true},
    {},
    '',
  ],
])('benefits: %s', (_case, sent, more, names) => {
  expect(
    getBenefitEntries(buildPage(sent, more))
      .map(({name}) => name)
      .join(' '),
  ).toBe(names)
})

test("detects benefits that the camera doesn't support, and whether the image of the day opens the agent's report", () => {
  const rightsList = parseBenefits([{rightsType: 'a'}, {rightsType: 'b'}])
  expect(buildPage({}, {rightsList, deviceRightsList: ['a']}).showLessRights).toBe(true)
  expect(buildPage({}, {rightsList, deviceRightsList: ['c', 'd']}).showLessRights).toBe(false)
  const opens = (scene: string) => buildPage({}, {agentDevices: [{status: 'EXISTED', scene}]}).opensAgentReport
  expect([opens('YARD'), opens('OTHER')]).toEqual([true, false])
})
