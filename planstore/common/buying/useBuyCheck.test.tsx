import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {createScreen} from '@app/workbench/test/createScreen'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, renderHook, screen, waitFor} from '@testing-library/react'
import {beforeEach, expect, test, vi} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {dispatch} from '../../core/appModel'
import {registerContainer} from '../../core/containers'
import {preCheck} from '../../core/models/preCheck'
import type {DeviceRef} from '../../core/types'
import {getPurchaseFacts} from './purchaseChecks'
import {useBuyCheck} from './useBuyCheck'

const camera = sampleCameras.withPlan

// Restore the initial state, as results of earlier tests would count until the first check has finished.
beforeEach(() => dispatch.preCheck.update(preCheck.state))

/** Opens a screen with a buy button. Returns `buy`, which the button calls, and mocks of the dialogs that may open. */
function openScreen(device?: DeviceRef) {
  const container = registerContainer({enter_from: 'test', params: {}})
  const dialogs = {openThirdAccoundModal: vi.fn(), openUnusedCheckModal: vi.fn()}
  container.dialogs.preCheck = dialogs
  const {wrapper} = createScreen({launchParams: {rnKey: container.key}, nextScreen: 'vipStrategyUnUsed'})
  const {result} = renderHook(() => useBuyCheck(device), {wrapper})
  return {...dialogs, buy: result.current, sell: vi.fn()}
}

/** Opens the screen for a user who has a plan with room for the camera, and waits until the screen knows. */
async function openScreenWithUnusedPlan() {
  await simulatePhone().callCloud('workbench.plans.Set', {unusedPlans: true})
  const page = openScreen(camera)
  await waitFor(() => expect(getPurchaseFacts(camera).unused).toBe(true))
  return page
}

test('sells at once while the checks are still running, even if a plan has room for the camera', async () => {
  await simulatePhone().callCloud('workbench.plans.Set', {unusedPlans: true})
  const {buy, sell} = openScreen(camera)
  buy({}, sell)
  expect(sell).toHaveBeenCalledOnce()
})

test('suggests a plan with room for the camera, and sells a new one if the user declines', async () => {
  const {buy, sell, openUnusedCheckModal} = await openScreenWithUnusedPlan()
  buy({}, sell)
  expect(sell).not.toHaveBeenCalled()
  openUnusedCheckModal.mock.lastCall?.[0].onCancel()
  expect(sell).toHaveBeenCalledOnce()
})

test('opens the plans with room for the camera if the user wants to use one', async () => {
  const {buy, sell, openUnusedCheckModal} = await openScreenWithUnusedPlan()
  buy({}, sell)
  openUnusedCheckModal.mock.lastCall?.[0].onConfirm()
  await screen.findByText('vipStrategyUnUsed')
})

test("doesn't suggest a plan with room if the caller passes `unused: false`", async () => {
  const {buy, sell} = await openScreenWithUnusedPlan()
  buy({unused: false}, sell)
  expect(sell).toHaveBeenCalledOnce()
})

test('leaves steps that depend on the screen to the caller', async () => {
  const {buy, sell} = await openScreenWithUnusedPlan()
  const handleOtherStep = vi.fn()
  // The warning about mobile data comes before the suggestion of a plan with room.
  buy({mobileData: true}, sell, handleOtherStep)
  expect(handleOtherStep).toHaveBeenCalledWith('mobileData')
  expect(sell).not.toHaveBeenCalled()
})

test('asks for an email address before selling anything to a user without one', async () => {
  // "thirdAccount" is the server's reason for an account without an email address.
  await simulatePhone().callCloud('workbench.plans.Set', {purchaseReason: 'thirdAccount'})
  const {buy, sell, openThirdAccoundModal} = openScreen()
  await waitFor(() => expect(getPurchaseFacts().reason).toBe('thirdAccount'))
  buy({}, sell)
  expect(openThirdAccoundModal).toHaveBeenCalledOnce()
  expect(sell).not.toHaveBeenCalled()
})

interface Introduction {
  component: string
  params: Partial<DeviceRef> & {enter_from?: string; routeName?: string}
  buyLabel: string
}

test.each<[string, Introduction]>([
  [
    'for a camera',
    {
      component: 'vipStrategyServiceDetail',
      // This entry point leads to the introduction of descriptive alerts.
      params: {...sampleCameras.withoutPlan, enter_from: 'AIInsight_AIScreening'},
      buyLabel: 'Continue',
    },
  ],
  [
    'without a camera',
    {component: 'vipStrategyIndex', params: {routeName: 'AiInsightIntroduce'}, buyLabel: 'Subscribe'},
  ],
])('introductions suggest a plan with room before they sell one: %s', async (_case, {component, params, buyLabel}) => {
  await simulatePhone().callCloud('workbench.plans.Set', {unusedPlans: true})
  openComponent(PlanStoreRoot, component, params)
  const buyButton = await screen.findByText(buyLabel)
  await waitFor(() => expect(getPurchaseFacts(params).unused).toBe(true))
  fireEvent.click(buyButton)
  await screen.findByText(/plans that still have room for a camera/)
})
