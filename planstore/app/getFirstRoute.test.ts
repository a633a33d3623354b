import {afterEach, expect, test, vi} from 'vitest'
import {appStoreState} from '../core/appStore/appStoreState'
import {getFirstRoute, routesByComponent} from './getFirstRoute'

const edition = vi.hoisted(() => ({enabledSupportBuy: true, supportFree: true}))
vi.mock('../core/settings/editionSwitches', async original => ({
  ...(await original<object>()),
  get enabledSupportBuy() {
    return edition.enabledSupportBuy
  },
  get supportFree() {
    return edition.supportFree
  },
}))
afterEach(() => {
  Object.assign(edition, {enabledSupportBuy: true, supportFree: true})
  appStoreState.update({appleFlag: 0})
})

const HUB = 'vipStrategyMyServiceDetail'
const CAMERA = 'vipStrategyServiceDetail'

interface LaunchOptions {
  enterFrom?: string
  /** Launch parameters, by default with a camera and a plan. */
  params?: object
  /** Screen named by the host. */
  initialRouteName?: string
}

/** Returns the screen that a component opens, or the page of the order plug-in. */
function getFirstScreen(component: string, {enterFrom = '', params, initialRouteName}: LaunchOptions = {}) {
  const launch = {component, props: {initialRouteName}, params: {deviceId: 'camera', strategyId: 1, ...params}}
  const first = getFirstRoute(launch, enterFrom)
  return 'orders' in first ? first.orders : first.route
}

const renamedScreens = {
  vipStrategyIndex: HUB,
  vipStrategyGiftStrategy: 'GiftStrategy',
  vipStrategyPromotionPage: 'Promotion',
  vipStrategyEquityCompare: HUB,
  vipStrategyOrderList: 'VasOrderList',
  vipStrategyOrderDetail: 'VasOrderDetail',
}

test.each([...Object.entries(renamedScreens), ['an unknown name', HUB]])('%s opens %s', (component, screen) => {
  expect(getFirstScreen(component)).toBe(screen)
})

test.each(Object.keys(routesByComponent).filter(component => !Object.hasOwn(renamedScreens, component)))(
  '%s opens the screen of the same name',
  component => {
    expect(getFirstScreen(component)).toBe(component)
  },
)

test.each([
  ['home_device_vas_icon', 'vipStrategyServiceDetailMiddle'],
  ['AIInsight_AIScreening', 'vipStrategyServiceDetailMiddleForDescriptiveAlerts'],
  ['live_VasRecommend_FloatCard_AIInsightFilteMsg', 'vipStrategyServiceDetailMiddleForDescriptiveAlertsForProFree'],
  ['anywhere else', CAMERA],
])('a camera opened from %s starts on %s', (enterFrom, screen) => {
  expect(getFirstScreen(CAMERA, {enterFrom})).toBe(screen)
})

test('entry points with a landing screen for cameras open other screens directly', () => {
  expect(getFirstScreen('vipStrategySetting', {enterFrom: 'home_device_vas_icon'})).toBe('vipStrategySetting')
})

test.each([
  ['offers payment outside the App Store if the phone can buy there', {appleFlag: 1, screen: 'AndroidPayMiddle'}],
  ["opens the hub if the phone can't buy in the App Store", {appleFlag: 0, screen: HUB}],
] as const)('%s', (_case, {appleFlag, screen}) => {
  appStoreState.update({appleFlag})
  expect(getFirstScreen('vipStrategyIndex', {enterFrom: 'messagePushForAnroidPay'})).toBe(screen)
})

test.each<[string, LaunchOptions, string]>([
  [
    'the launch parameters over the one named by the host',
    {params: {routeName: 'vipStrategyStrategyDetail'}, initialRouteName: 'vipStrategyGoods'},
    'vipStrategyStrategyDetail',
  ],
  ["the host over the component's own", {initialRouteName: 'vipStrategyGoods'}, 'vipStrategyGoods'],
])('prefers the screen named by %s', (_case, options, screen) => {
  expect(getFirstScreen('vipStrategySetting', options)).toBe(screen)
})

test.each([
  ['an unknown name', 'toString', ['toString']],
  ['a value that is no string', {toString: 1}, []],
])('skips %s in the launch parameters', (_case, routeName, unknown) => {
  const first = getFirstRoute({component: 'vipStrategyGoods', props: {}, params: {routeName}}, '')
  expect(first).toEqual({route: 'vipStrategyGoods', unknown})
})

test.each([
  'vipStrategyServiceDetail',
  'vipStrategySetting',
  'vipStrategyAIDetection',
  'vipStrategyFreeStrategy',
  'vipStrategyFreeStrategyResult',
])('%s opens the hub without a camera', component => {
  expect(getFirstScreen(component, {params: {strategyId: undefined}})).not.toBe(HUB)
  expect(getFirstScreen(component, {params: {deviceId: ''}})).toBe(HUB)
})

test.each(['vipStrategyRenewInfo', 'vipStrategyGiftStrategy'])('%s opens the hub without a plan', component => {
  expect(getFirstScreen(component, {params: {deviceId: undefined}})).not.toBe(HUB)
  expect(getFirstScreen(component, {params: {strategyId: undefined}})).toBe(HUB)
})

test('vipStrategyStrategyDetail opens the hub without a camera or a plan', () => {
  const component = 'vipStrategyStrategyDetail'
  expect(getFirstScreen(component, {params: {deviceId: ''}})).toBe(component)
  expect(getFirstScreen(component, {params: {strategyId: undefined}})).toBe(component)
  expect(getFirstScreen(component, {params: {deviceId: '', strategyId: undefined}})).toBe(HUB)
})

test('the shop opens without a camera or a plan', () => {
  const params = {deviceId: undefined, strategyId: undefined}
  expect(getFirstScreen('vipStrategyGoods', {params})).toBe('vipStrategyGoods')
})

test.each([
  ['an edition without a shop', {edition: {enabledSupportBuy: false}, component: 'vipStrategyGoods'}],
  ['an edition without free plans', {edition: {supportFree: false}, component: 'vipStrategyFreeStrategy'}],
])('%s opens the hub instead', (_case, {edition: switches, component}) => {
  Object.assign(edition, switches)
  expect(getFirstScreen(component)).toBe(HUB)
})

test('an edition without plans still opens the settings', () => {
  Object.assign(edition, {enabledSupportBuy: false, supportFree: false})
  expect(getFirstScreen('vipStrategySetting')).toBe('vipStrategySetting')
})
