/*
 * Checks which screen opens first for a component, its launch parameters and its entry point. The
 * tests go through the rules of `getFirstRoute` one by one: the mapping of components, landing
 * screens, precedence of requested names, required parameters and the switches of the edition.
 * Most use `getFirstScreen`, which reduces the result to one name. Switches and the App Store
 * state are shared by all tests and reset after each.
 */
import {afterEach, expect, test, vi} from 'vitest'
import {appStoreState} from '../core/appStore/appStoreState'
import {getFirstRoute} from './getFirstRoute'

/**
 * Vitest moves `vi.mock` above the imports, so the object that its factory refers to has to be
 * hoisted as well.
 */
const edition = vi.hoisted(() => ({enabledSupportBuy: true, supportFree: true}))
vi.mock('../core/settings/editionSwitches', async original => ({
  ...(await original<object>()),
  // A getter is evaluated at each access, so a test can flip the switch after the module has been
  // loaded. A plain value would stay as it was at the start.
  get enabledSupportBuy() {
    return edition.enabledSupportBuy
  },
  get supportFree() {
    return edition.supportFree
  },
}))
// Without this reset, a switch turned off in one test would send later tests to the hub.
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
  // The defaults satisfy each screen's required parameters. A test's own `params` come last, so it
  // can take one away, as with `{deviceId: ''}`.
  const launch = {component, props: {initialRouteName}, params: {deviceId: 'camera', strategyId: 1, ...params}}
  const first = getFirstRoute(launch, enterFrom)
  // The result has either `orders` or `route`, and `in` tells the two shapes apart.
  return 'orders' in first ? first.orders : first.route
}

test.each([
  'vipStrategyGoods',
  'vipStrategyPayResult',
  'vipStrategyRenewInfo',
  'vipStrategyFreeStrategy',
  'vipStrategyFreeStrategyResult',
  'vipStrategyStrategyDetail',
  'vipStrategyServiceDetail',
  'vipStrategySetting',
  'vipStrategyServiceIntroduce',
  'vipStrategyAIDetection',
])('%s opens the screen of the same name', component => {
  expect(getFirstScreen(component)).toBe(component)
})

test.each([
  ['vipStrategyGiftStrategy', 'GiftStrategy'],
  ['vipStrategyPromotionPage', 'Promotion'],
])('%s opens the screen %s', (component, screen) => {
  expect(getFirstScreen(component)).toBe(screen)
})

// These two return before parameters and landing screens are looked at, so they never fall back to
// the hub.
test.each([
  ['vipStrategyOrderList', 'VasOrderList'],
  ['vipStrategyOrderDetail', 'VasOrderDetail'],
])('%s opens the page %s of the order plug-in', (component, page) => {
  expect(getFirstScreen(component)).toBe(page)
})

test.each([
  // The route of the same name is another screen, the list of the user's plans.
  'vipStrategyIndex',
  // The host app still uses this name, but there is no screen for it.
  'vipStrategyEquityCompare',
  'an unknown component',
])('%s opens the hub', component => {
  expect(getFirstScreen(component)).toBe(HUB)
})

/** Entry point that has a landing screen for cameras. */
const SERVICE_ICON = 'home_device_vas_icon'

// The three cases come from three separate lists of entry points, each with its own landing
// screen.
test.each([
  ['the icon of its service', {enterFrom: SERVICE_ICON, screen: 'vipStrategyServiceDetailMiddle'}],
  [
    'an offer of descriptive alerts',
    {enterFrom: 'AIInsight_AIScreening', screen: 'vipStrategyServiceDetailMiddleForDescriptiveAlerts'},
  ],
  [
    'an offer of descriptive alerts in a free Pro plan',
    {
      enterFrom: 'live_VasRecommend_FloatCard_AIInsightFilteMsg',
      screen: 'vipStrategyServiceDetailMiddleForDescriptiveAlertsForProFree',
    },
  ],
])('a landing screen opens before a camera that the user opens from %s', (_case, {enterFrom, screen}) => {
  expect(getFirstScreen(CAMERA, {enterFrom})).toBe(screen)
})

test('an entry point without a landing screen opens the camera directly', () => {
  expect(getFirstScreen(CAMERA, {enterFrom: 'elsewhere'})).toBe(CAMERA)
})

// Landing screens for cameras depend on the route as well as the entry point, so the settings
// aren't held up by the same icon.
test('an entry point with a landing screen for cameras opens other screens directly', () => {
  expect(getFirstScreen('vipStrategySetting', {enterFrom: SERVICE_ICON})).toBe('vipStrategySetting')
})

// Without the App Store, the shop offers other payment methods anyway.
test.each([
  ['its landing screen if the phone can buy in the App Store', {appleFlag: 1, screen: 'AndroidPayMiddle'}],
  ["the hub if the phone can't", {appleFlag: 0, screen: HUB}],
] as const)('a message that offers payment outside the App Store opens %s', (_case, {appleFlag, screen}) => {
  // Set before the call, because the flag is read each time a route is determined. The component
  // `vipStrategyIndex` leads to the hub, the only route for which this landing screen is
  // considered.
  appStoreState.update({appleFlag})
  expect(getFirstScreen('vipStrategyIndex', {enterFrom: 'messagePushForAnroidPay'})).toBe(screen)
})

// The component is `vipStrategySetting` in both cases, so a result that ignored the named screen
// would be noticed. In the first case both sources name a screen, and the launch parameters win.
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

test("ignores a screen in the parameters of a payment's result, as any web page can link to it", () => {
  // Both parameter names are filled, since either could otherwise replace the result screen.
  const params = {routeName: 'vipStrategyGoods', routeNameOld: 'vipStrategyGoods'}
  expect(getFirstScreen('vipStrategyPayResult', {params})).toBe('vipStrategyPayResult')
})

/** Opens the shop, while the launch parameters name this screen. */
const openShopWithRouteName = (routeName: unknown) =>
  getFirstRoute({component: 'vipStrategyGoods', props: {}, params: {routeName}}, '')

test('skips an unknown screen in the launch parameters, and returns its name for the error log', () => {
  // Every object has a property of this name, so a careless search would find a screen.
  const unknownName = 'toString'
  // The unknown name is passed over and the search goes on to the component's own screen, so the
  // user still gets the shop.
  expect(openShopWithRouteName(unknownName)).toEqual({route: 'vipStrategyGoods', unknown: [unknownName]})
})

test('skips a malformed screen name in the launch parameters', () => {
  // Its `toString` isn't a function, so converting it with `String()` would throw. Such a value is
  // dropped without being listed as unknown.
  const notConvertibleToString = {toString: 1}
  expect(openShopWithRouteName(notConvertibleToString)).toEqual({route: 'vipStrategyGoods', unknown: []})
})

/**
 * An empty string and undefined both count as missing, because parameters are tested for
 * truthiness.
 */
const withoutCamera = {deviceId: ''}
const withoutPlan = {strategyId: undefined}

test.each([
  'vipStrategyServiceDetail',
  'vipStrategySetting',
  'vipStrategyAIDetection',
  'vipStrategyFreeStrategy',
  'vipStrategyFreeStrategyResult',
])('%s needs a camera, or else the hub opens', component => {
  // The first check proves that the camera alone is enough, so the hub in the second is due to the
  // missing camera and nothing else.
  expect(getFirstScreen(component, {params: withoutPlan})).not.toBe(HUB)
  expect(getFirstScreen(component, {params: withoutCamera})).toBe(HUB)
})

test.each(['vipStrategyRenewInfo', 'vipStrategyGiftStrategy'])('%s needs a plan, or else the hub opens', component => {
  expect(getFirstScreen(component, {params: withoutCamera})).not.toBe(HUB)
  expect(getFirstScreen(component, {params: withoutPlan})).toBe(HUB)
})

// One of the two parameters is enough, so only the last of the three cases, with both missing,
// leads to the hub.
test('vipStrategyStrategyDetail needs either a camera or a plan, or else the hub opens', () => {
  const component = 'vipStrategyStrategyDetail'
  expect(getFirstScreen(component, {params: withoutCamera})).toBe(component)
  expect(getFirstScreen(component, {params: withoutPlan})).toBe(component)
  expect(getFirstScreen(component, {params: {...withoutCamera, ...withoutPlan}})).toBe(HUB)
})

test('the shop needs neither a camera nor a plan', () => {
  expect(getFirstScreen('vipStrategyGoods', {params: {...withoutCamera, ...withoutPlan}})).toBe('vipStrategyGoods')
})

test.each([
  ['an edition without a shop', {edition: {enabledSupportBuy: false}, component: 'vipStrategyGoods'}],
  ['an edition without free plans', {edition: {supportFree: false}, component: 'vipStrategyFreeStrategy'}],
])('%s opens the hub instead', (_case, {edition: switches, component}) => {
  // Changes the object behind the mocked getters, so it takes effect at the next call without
  // loading the module again.
  Object.assign(edition, switches)
  expect(getFirstScreen(component)).toBe(HUB)
})

// The switches close only the screens listed as belonging to buying or to free plans, and the
// settings stay reachable with both off.
test('an edition without plans still opens the settings', () => {
  Object.assign(edition, {enabledSupportBuy: false, supportFree: false})
  expect(getFirstScreen('vipStrategySetting')).toBe('vipStrategySetting')
})
