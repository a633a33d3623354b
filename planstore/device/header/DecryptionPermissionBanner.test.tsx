import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, screen, waitForElementToBeRemoved} from '@testing-library/react'
import {test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {withContainerLock} from '../../common/buying/withContainerLock'
import {type Container, getContainer} from '../../core/containers'

const openScreen = (routeName: string, params: object) =>
  openComponent(PlanStoreRoot, 'vipStrategyIndex', {routeName, ...params})

test('saves the authorization for encrypted recordings while a plan is still being activated', async () => {
  simulatePhone()
  openScreen('vipStrategyServiceDetail', sampleCameras.withPlan)
  const tips = await screen.findByText(/need your authorization/)
  const neverEndingActivation = () => new Promise(() => {})
  // Until the activation ends, the lock drops all orders and activations, but it must not drop the authorization.
  void withContainerLock(getContainer() as Container, neverEndingActivation)
  fireEvent.click(tips)
  fireEvent.click(await screen.findByText('Authorize'))
  await screen.findByText('Authorized')
})

test('disappears as soon as the user authorizes the service after a purchase', async () => {
  simulatePhone()
  openScreen('vipStrategyServiceDetail', sampleCameras.withPlan)
  const tips = await screen.findByText(/need your authorization/)
  openScreen('vipStrategyResult', {strategyRouteInfo: {strategyId: samplePlans.forFourCameras.id}})
  fireEvent.click(await screen.findByText('Authorize'))
  await waitForElementToBeRemoved(tips)
})
