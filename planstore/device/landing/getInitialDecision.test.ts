import {expect, test} from 'vitest'
import {getInitialDecision, shouldReportDeviceMiddlePageChange} from './getInitialDecision'

const serviceScreen = 'deviceManage'
const shop = 'Goods'

interface Visit {
  /** Status of the camera's plan that the host app passes. */
  hostStatus?: string
  /** Screen that the cache entry of the last visit names. */
  cachedScreen?: string
  usesAppStore?: boolean
}

/** Returns the screen that is shown until the server responds. */
function getInitialScreen({hostStatus, cachedScreen, usesAppStore = false}: Visit) {
  const cached = cachedScreen === undefined ? undefined : {key: '', updateTime: 0, data: cachedScreen}
  return getInitialDecision(hostStatus, cached, Number(usesAppStore))?.showPage
}

test.each<[string, Visit]>([
  ['the host app knows of an active plan', {hostStatus: 'expiring', cachedScreen: shop}],
  ['it is cached, even if the App Store handles purchases', {cachedScreen: serviceScreen, usesAppStore: true}],
])('shows the service screen before the server responds if %s', (_case, visit) => {
  expect(getInitialScreen(visit)).toBe(serviceScreen)
})

test('shows the cached shop before the server responds if the host app knows of no active plan', () => {
  expect(getInitialScreen({hostStatus: 'expired', cachedScreen: shop})).toBe(shop)
})

test.each<[string, Visit]>([
  ['on the first visit', {}],
  ['if the cache entry names no screen', {cachedScreen: ''}],
  ['instead of the cached shop if the App Store handles purchases', {cachedScreen: shop, usesAppStore: true}],
])('shows no screen before the server responds %s', (_case, visit) => {
  expect(getInitialScreen(visit)).toBeUndefined()
})

test.each([
  ['reports that another screen replaces the visible one', {shown: {showPage: shop}, isReported: true}],
  ["doesn't report that the visible screen stays", {shown: {showPage: serviceScreen}, isReported: false}],
  ["doesn't report the first screen", {shown: undefined, isReported: false}],
] as const)('%s', (_case, {shown, isReported}) => {
  expect(shouldReportDeviceMiddlePageChange(shown, {showPage: serviceScreen})).toBe(isReported)
})
