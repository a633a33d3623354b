import {expect, test} from 'vitest'
import {getInitialDecision, shouldReportDeviceMiddlePageChange} from './getInitialDecision'

const createCacheEntry = (data: string) => ({key: '', updateTime: 0, data})

test.each([
  [
    'the service screen if the host app knows of an active plan',
    {hostStatus: 'expiring', cached: createCacheEntry('Goods'), appleFlag: 0, screen: 'deviceManage'},
  ],
  [
    'the screen cached on the last visit',
    {hostStatus: 'expired', cached: createCacheEntry('Goods'), appleFlag: 0, screen: 'Goods'},
  ],
  [
    'none if the App Store handles purchases, as the cached one may sell something',
    {hostStatus: '', cached: createCacheEntry('Goods'), appleFlag: 1, screen: undefined},
  ],
  [
    'a cached service screen, even if the App Store handles purchases',
    {hostStatus: undefined, cached: createCacheEntry('deviceManage'), appleFlag: 1, screen: 'deviceManage'},
  ],
  [
    'none if the cache entry names no screen',
    {hostStatus: undefined, cached: createCacheEntry(''), appleFlag: 0, screen: undefined},
  ],
  ['none on the first visit', {hostStatus: undefined, cached: undefined, appleFlag: 0, screen: undefined}],
])('until the server responds, shows %s', (_case, {hostStatus, cached, appleFlag, screen}) => {
  expect(getInitialDecision(hostStatus, cached, appleFlag)?.showPage).toBe(screen)
})

test.each([
  ['reports a change of the visible screen', {shown: {showPage: 'Goods'}, isReported: true}],
  ["doesn't report the same screen", {shown: {showPage: 'deviceManage'}, isReported: false}],
  ["doesn't report the first screen", {shown: undefined, isReported: false}],
] as const)('%s', (_case, {shown, isReported}) => {
  expect(shouldReportDeviceMiddlePageChange(shown, {showPage: 'deviceManage'})).toBe(isReported)
})
