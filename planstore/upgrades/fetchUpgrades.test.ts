import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {fetchUpgrades} from './fetchUpgrades'

test('offers upgrades of an App Store plan on Android once its renewal has been canceled', async () => {
  const plan = samplePlans.plusInAppStore
  // Until then, the App Store would keep charging for the old plan.
  const canceledPlan = {id: plan.id, renewFlag: false}
  const planDetail = {strategyInfo: canceledPlan}
  simulatePhone({system: 'android'}).cloud({answers: {'vas.protect.StrategyDeviceListNeutral': planDetail}})
  const upgrades = await fetchUpgrades(plan)
  expect(upgrades).toMatchObject({inAppStore: false})
})
