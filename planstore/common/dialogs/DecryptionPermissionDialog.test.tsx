import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, screen} from '@testing-library/react'
import {test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'

test.each([
  ['vipStrategyResult', {strategyRouteInfo: {strategyId: 501}}],
  ['vipStrategyFreeStrategyResult', {deviceId: 'c1', strategyId: 501}],
])('%s warns a user who declines the authorization that descriptive alerts need it', async (routeName, params) => {
  const strategyInfo = {id: 501, rightList: ['descriptiveAlert']}
  simulatePhone().cloud({answers: {'vas.protect.StrategyDeviceListNeutral': {strategyInfo, deviceList: []}}})
  openComponent(PlanStoreRoot, 'vipStrategyIndex', {routeName, ...params})
  fireEvent.click(await screen.findByText('Cancel'))
  await screen.findByText(/descriptive alerts do not work/)
})
