import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {serverError} from '@app/workbench/cloud/responses'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {screen} from '@testing-library/react'
import {test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'

test("says when a trial renews, even if the trial's order can't be loaded", async () => {
  simulatePhone().cloud({answers: {'strategy.order.CloudStorageOrderDetailGet': serverError}})
  const {id: strategyId, orderNo} = samplePlans.forFourCameras
  openComponent(PlanStoreRoot, 'vipStrategyFreeStrategyResult', {...sampleCameras.withoutPlan, strategyId, orderNo})
  await screen.findByText(/^Renews on \d/)
})
