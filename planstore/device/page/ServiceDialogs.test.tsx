import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'

test('names the existing plan when offering to upgrade it to cover the camera', async () => {
  const answers = {
    // No unused plans, as they would be offered first.
    'vas.protect.UserStrategyPageList': {items: []},
    'vas.protect.GetUpgradeStrategyInfo': {originalStrategy: {id: 1, grade: 'Basic'}, upgradeGoods: [{id: 7}]},
  }
  simulatePhone().cloud({answers})
  openComponent(PlanStoreRoot, 'vipStrategyServiceDetail', sampleCameras.withoutPlan)
  fireEvent.click(await screen.findByText('Subscribe'))
  const question = await screen.findByText(/can be upgraded to cover this camera too/)
  expect(question.textContent).toMatch(/^You have a virove dero Basic subscription/)
})
