import {RefusalCode} from '@app/payment/core/orderRefusal'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, fireEvent, render, screen} from '@testing-library/react'
import {DeviceEventEmitter} from 'react-native'
import {expect, test} from 'vitest'
import {showRefusalNotice} from '../common/pay/refusals/showRefusalNotice'
import {type Container, containers, getContainer} from '../core/containers'
import {PlanStoreRoot} from './plugin'

const ext = JSON.stringify({...sampleCameras.withoutPlan, strategyId: samplePlans.forFourCameras.id})

/** Opens a component in a container of its own, and waits for its screen. */
async function openContainer(component: string, containerKey: string) {
  const {unmount} = render(<PlanStoreRoot component={component} hostProps={{containerKey, ext}} />)
  await expect.poll(() => getContainer()?.navigation?.getCurrentRoute()?.name).toBe(component)
  return {container: getContainer() as Container, close: unmount}
}

/** Opens two containers, one above the other. */
async function openTwoContainers() {
  const lower = await openContainer('vipStrategyRenewInfo', 'lower')
  const upper = await openContainer('vipStrategySetting', 'upper')
  expect(containers()).toEqual([lower.container, upper.container])
  function closeUpper() {
    upper.close()
    // The host app reports that the lower container is in front again.
    const state = 'SBRNContainerStateChangeEventOnResume'
    act(() => void DeviceEventEmitter.emit('SBRNContainerOnStateChange', {containerKey: 'lower', state}))
  }
  return {lower: lower.container, closeUpper}
}

test('unregisters only the container that has closed', async () => {
  simulatePhone()
  const {lower, closeUpper} = await openTwoContainers()
  closeUpper()
  expect(containers()).toEqual([lower])
})

test('keeps the dialog of a covered container until the one above it has closed', async () => {
  const phone = simulatePhone()
  const {lower, closeUpper} = await openTwoContainers()
  const failure = {code: RefusalCode.Unfinished, data: '{"orderNo":"9001"}'}
  act(() => void showRefusalNotice({failure}, lower))
  expect(screen.queryByText('View details')).toBeNull()
  closeUpper()
  fireEvent.click(await screen.findByText('View details'))
  expect(phone.calls('common/startModule')).toMatchObject([{params: {mn: 'VasOrderDetail'}}])
})

test('can still replace the screens of a container after the one above it has closed', async () => {
  simulatePhone()
  const {lower, closeUpper} = await openTwoContainers()
  closeUpper()
  act(() => lower.navigation?.reset({index: 0, routes: [{name: 'GiftStrategy'}]}))
  await expect.poll(() => lower.navigation?.getCurrentRoute()?.name).toBe('GiftStrategy')
})
