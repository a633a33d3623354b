import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {getContainer} from '../../core/containers'
import {popPastOffers} from '../../core/navigation'

test("doesn't keep the cameras of one plan selected for another", async () => {
  simulatePhone()
  const {endingSoonForTwoCameras, unusedForTwoCameras} = samplePlans
  const params = {routeName: 'vipStrategySelectDevice', strategyId: endingSoonForTwoCameras.id}
  openComponent(PlanStoreRoot, 'vipStrategyIndex', params)
  await screen.findAllByRole('checkbox', {checked: true})

  // The result of a purchase goes back to the open screen, but for the new plan.
  const {navigation} = getContainer() ?? {}
  act(() => navigation?.dispatch(popPastOffers('vipStrategySelectDevice', {strategyId: unusedForTwoCameras.id})))
  expect(screen.queryAllByRole('checkbox', {checked: true})).toEqual([])
  await screen.findAllByRole('checkbox', {checked: false})
})
