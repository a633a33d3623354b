import {expect, test} from 'vitest'
import {getInitialDecision, type LandingDecision} from './getInitialDecision'
import {toLandingRoute} from './toLandingRoute'

test('passes the free plans and the start time to the screen for free plans', () => {
  const freeInfo = {canFree: true}
  const startTime = 5
  expect(toLandingRoute({showPage: 'freeStrategy', freeInfo}, startTime)).toMatchObject({
    name: 'vipStrategyActivateFreeRenewStrategy',
    params: {freeInfo, startTime},
  })
})

test('opens the service screen instead of an unknown one that another app version has cached', () => {
  const cached = {key: '', updateTime: 0, data: 'screenOfNewerVersion'}
  const decision = getInitialDecision(undefined, cached, 0) as LandingDecision
  expect(toLandingRoute(decision).name).toBe('vipStrategyServiceDetail')
})
