import {ONE_DAY} from '@app/services/base/cacheList'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {screen} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {PlanStoreRoot} from '../app/plugin'

const camera = sampleCameras.withCardPlan
const {id: strategyId, daysLeft: daysUntilRenewal = 0} = samplePlans.paidByCard
const passDays = (days: number) => vi.setSystemTime(Date.now() + days * ONE_DAY)

beforeEach(() => void vi.useFakeTimers({toFake: ['Date']}))
afterEach(() => void vi.useRealTimers())

test.each([
  ['the hub', 'vipStrategyIndex', {}],
  ["a plan's screen", 'vipStrategyStrategyDetail', {strategyId}],
  ["a camera's plan list", 'vipStrategyIndex', {...camera, routeName: 'vipStrategyStrategyList'}],
  ["a camera's screen", 'vipStrategyServiceDetail', camera],
])(
  "%s doesn't show a renewal as failed only because it fell due after the last visit",
  async (_page, component, ext) => {
    const phone = simulatePhone()
    const open = () => openComponent(PlanStoreRoot, component, ext)
    passDays(daysUntilRenewal - 10)
    const {unmount} = open()
    await screen.findAllByText(/^Renews on/)
    unmount()

    phone.set({network: 'none'})
    passDays(20)
    open()
    // All renewing plans have this tag, so the cached plan is visible.
    await screen.findAllByText('Auto-renewal')
    expect(screen.queryByText('Payment failed')).toBeNull()
  },
)

test('shows a failed payment from the cache when offline', async () => {
  const phone = simulatePhone()
  const open = () => openComponent(PlanStoreRoot, 'vipStrategyStrategyDetail', {strategyId})
  // The simulated server doesn't renew plans, so a year later the renewal counts as missed.
  passDays(366)
  const {unmount} = open()
  await screen.findByText('Payment failed')
  unmount()

  phone.set({network: 'none'})
  open()
  await screen.findByText('Payment failed')
})
