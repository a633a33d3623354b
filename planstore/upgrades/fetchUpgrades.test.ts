import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {expect, test} from 'vitest'
import {fetchUpgrades} from './fetchUpgrades'

test('offers upgrades of an App Store plan on Android once its renewal has been canceled', async () => {
  const plan = samplePlans.plusInAppStore
  const strategyInfo = {id: plan.id, renewFlag: false}
  simulatePhone({system: 'android'}).cloud({answers: {'vas.protect.StrategyDeviceListNeutral': {strategyInfo}}})
  await expect(fetchUpgrades(plan)).resolves.toMatchObject({inAppStore: false})
})
