import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, screen} from '@testing-library/react'
import {test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'

const strategyId = samplePlans.forFourCameras.id

test.each([
  ['vipStrategyResult', {strategyRouteInfo: {strategyId}}],
  ['vipStrategyFreeStrategyResult', {...sampleCameras.withoutPlan, strategyId}],
])('%s warns a user who declines access to recordings that descriptive alerts need it', async (routeName, params) => {
  const strategyInfo = {id: strategyId, rightList: ['descriptiveAlert']}
  simulatePhone().cloud({answers: {'vas.protect.StrategyDeviceListNeutral': {strategyInfo, deviceList: []}}})
  openComponent(PlanStoreRoot, 'vipStrategyIndex', {routeName, ...params})
  fireEvent.click(await screen.findByText('Cancel'))
  await screen.findByText(/descriptive alerts do not work/)
})
