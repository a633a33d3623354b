import {expect, test, vi} from 'vitest'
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

const ids = {deviceId: 'camera', strategyId: 1}
const open = (component: string, enterFrom = '', params = {}, props = {}) => {
  const first = getFirstRoute({component, props, params: {...ids, ...params}}, enterFrom)
  return 'orders' in first ? first.orders : first.route
}
const device = 'vipStrategyServiceDetail'

test.each([
  ['vipStrategyIndex', 'vipStrategyMyServiceDetail'],
  ['vipStrategyGiftStrategy', 'GiftStrategy'],
  ['vipStrategyPromotionPage', 'Promotion'],
  ['vipStrategyEquityCompare', 'vipStrategyMyServiceDetail'],
  ['vipStrategyOrderList', 'VasOrderList'],
  ['vipStrategyOrderDetail', 'VasOrderDetail'],
  ['an unknown name', 'vipStrategyMyServiceDetail'],
])('%s opens %s', (component, first) => {
  expect(open(component)).toBe(first)
})

test('every other component name opens the screen of the same name', () => {
  const names = Object.keys(routesByComponent)
  expect([names.length, names.filter(name => open(name) === name).length]).toEqual([16, 10])
})

test.each([
  ['home_device_vas_icon', 'vipStrategyServiceDetailMiddle'],
  ['AIInsight_AIScreening', 'vipStrategyServiceDetailMiddleForDescriptiveAlerts'],
  ['live_VasRecommend_FloatCard_AIInsightFilteMsg', 'vipStrategyServiceDetailMiddleForDescriptiveAlertsForProFree'],
  ['anywhere else', device],
])('a camera opened from %s starts on %s', (enterFrom, first) => {
  expect(open(device, enterFrom)).toBe(first)
  expect(open('vipStrategySetting', enterFrom)).toBe('vipStrategySetting')
})

test('offers payment outside the App Store only if the phone can buy in the App Store', () => {
  appStoreState.update({appleFlag: 0})
  expect(open('vipStrategyIndex', 'messagePushForAnroidPay')).toBe('vipStrategyMyServiceDetail')
  appStoreState.update({appleFlag: 1})
  expect(open('vipStrategyIndex', 'messagePushForAnroidPay')).toBe('AndroidPayMiddle')
})

test('prefers the screen named in the launch parameters, then the one named by the host, and skips unknown names', () => {
  expect(open('vipStrategyGoods', '', {routeName: {toString: 1}})).toBe('vipStrategyGoods')
  expect(open('vipStrategyGoods', '', {routeName: 'vipStrategyStrategyDetail'})).toBe('vipStrategyStrategyDetail')
  expect(open('vipStrategySetting', '', {}, {initialRouteName: 'vipStrategyGoods'})).toBe('vipStrategyGoods')
  expect(getFirstRoute({component: 'vipStrategyGoods', props: {}, params: {routeName: 'toString'}}, '')).toEqual({
    route: 'vipStrategyGoods',
    unknown: ['toString'],
  })
})

test.each([
  ['vipStrategyServiceDetail', 'a camera'],
  ['vipStrategySetting', 'a camera'],
  ['vipStrategyAIDetection', 'a camera'],
  ['vipStrategyFreeStrategy', 'a camera'],
  ['vipStrategyFreeStrategyResult', 'a camera'],
  ['vipStrategyRenewInfo', 'a plan'],
  ['vipStrategyGiftStrategy', 'a plan'],
  ['vipStrategyStrategyDetail', 'either'],
  ['vipStrategyGoods', 'neither'],
])('opens the hub if %s lacks its camera or plan ID (needs %s)', (component, need) => {
  const hub = 'vipStrategyMyServiceDetail'
  const isOpen = (deviceId?: string, strategyId?: number) => open(component, '', {deviceId, strategyId}) !== hub
  expect([isOpen('camera'), isOpen('', 1), isOpen()]).toEqual([
    need !== 'a plan',
    need !== 'a camera',
    need === 'neither',
  ])
})

test('opens the hub instead of the shop or free plans if the edition offers neither', () => {
  Object.assign(edition, {enabledSupportBuy: false, supportFree: false})
  expect(open('vipStrategyGoods')).toBe('vipStrategyMyServiceDetail')
  expect(open('vipStrategyFreeStrategy')).toBe('vipStrategyMyServiceDetail')
  expect(open('vipStrategySetting')).toBe('vipStrategySetting')
})
