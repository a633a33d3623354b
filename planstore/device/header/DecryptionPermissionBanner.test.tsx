import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, screen} from '@testing-library/react'
import {test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {withContainerLock} from '../../common/buying/withContainerLock'
import {type Container, getContainer} from '../../core/containers'

test('saves the authorization for encrypted recordings while a plan is still being activated', async () => {
  simulatePhone()
  openComponent(PlanStoreRoot, 'vipStrategyIndex', {routeName: 'vipStrategyServiceDetail', ...sampleCameras.withPlan})
  const tips = await screen.findByText(/need your authorization/)
  const neverEndingActivation = () => new Promise(() => {})
  // Until the activation ends, the lock drops all orders and activations, but it must not drop the authorization.
  void withContainerLock(getContainer() as Container, neverEndingActivation)
  fireEvent.click(tips)
  fireEvent.click(await screen.findByText('Authorize'))
  await screen.findByText('Authorized')
})
