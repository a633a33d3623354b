import {getCameraName} from '@app/workbench/cloud/household/getCameraName'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {refusal} from '@app/workbench/cloud/responses'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, fireEvent, screen, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {getContainer} from '../../core/containers'
import {navigateTo} from '../../core/navigation'
import {planChanges} from '../../core/planChanges'
import type {RouteName, Routes} from '../../core/routes'

const LOAD_ERROR = 'Failed to load. Please try again.'
const camera = sampleCameras.withPlan
/** ID of a yearly plan that covers the camera. */
const strategyId = samplePlans.endingSoonForTwoCameras.id

/** Opens a screen as the app does, which goes back to the screen if it's in the stack. */
function openScreen<N extends RouteName>(name: N, params: Routes[N]) {
  const navigation = getContainer()?.navigation as Parameters<typeof navigateTo>[0]
  act(() => navigateTo(navigation, name, params))
}

test("doesn't keep showing the first plan after the user opens another one from a camera's screen", async () => {
  simulatePhone()
  const monthlyPlan = samplePlans.waiting
  openComponent(PlanStoreRoot, 'vipStrategyIndex', {routeName: 'vipStrategyStrategyDetail', strategyId})
  await screen.findByText('Annual plan')
  openScreen('vipStrategyServiceDetail', camera)
  // This goes back to the first plan's screen, which then has to show the other plan.
  openScreen('vipStrategyStrategyDetail', {strategyId: monthlyPlan.id})
  expect(screen.queryByText('Annual plan')).toBeNull()
  await screen.findByText('Monthly plan')
})

test.each([
  ['a plan', 'vipStrategyStrategyDetail'],
  ['a gift', 'vipStrategyGiftStrategy'],
])("leaves time to read the error before closing if %s can't be loaded", async (_case, component) => {
  const phone = simulatePhone()
  const unknownPlan = {strategyId: 999}
  openComponent(PlanStoreRoot, component, unknownPlan)
  await screen.findByText(LOAD_ERROR)
  const closings = () => phone.calls('common/exitRnContainer')
  expect(closings()).toEqual([])
  await expect.poll(closings, {timeout: 3000}).toHaveLength(1)
})

test('lets the user buy a successor for a plan that ends soon, even if the check for unused plans fails', async () => {
  const phone = simulatePhone()
  phone.cloud({answers: {'vas.protect.UserStrategyPageList': refusal()}})
  openComponent(PlanStoreRoot, 'vipStrategyStrategyDetail', {strategyId: samplePlans.endingSoon.id})
  fireEvent.click(await screen.findByRole('button', {name: 'Subscribe'}))
  await screen.findByText('Select Cameras')
})

test("shows an error if the plan's benefits can't be loaded", async () => {
  const phone = simulatePhone()
  phone.cloud({answers: {'vas.protect.StrategyRightsListNeutral': refusal()}})
  openComponent(PlanStoreRoot, 'vipStrategyStrategyDetail', {strategyId: samplePlans.endingSoon.id})
  // A tap on the plan's card fetches its benefits.
  fireEvent.click(await screen.findByRole('button', {name: /Monthly plan/}))
  await screen.findByText(LOAD_ERROR)
})

test('logs "no strategy" if the camera has no plan', async () => {
  const phone = simulatePhone()
  phone.cloud({answers: {'vas.protect.DeviceStrategyListNeutral': {strategyStatus: 'notExist', strategyList: []}}})
  openComponent(PlanStoreRoot, 'vipStrategyStrategyDetail', camera)
  await screen.findByText(LOAD_ERROR)
  await expect.poll(() => JSON.stringify(phone.records())).toContain('no strategy')
})

test("opens the camera's screen from a plan that was just bought for the camera", async () => {
  simulatePhone()
  // After a purchase, the plan's screen knows the camera, but the camera's screen isn't below.
  openComponent(PlanStoreRoot, 'vipStrategyIndex', {routeName: 'vipStrategyStrategyDetail', strategyId, ...camera})
  fireEvent.click(await screen.findByText(getCameraName(camera)))
  await screen.findByText('Cloud Storage')
})

test("opens the camera's screen from its plan again after the user has gone back from there to the plan", async () => {
  simulatePhone()
  openComponent(PlanStoreRoot, 'vipStrategyIndex', {routeName: 'vipStrategyStrategyDetail', strategyId})
  await screen.findByText('Annual plan')
  openScreen('vipStrategyServiceDetail', camera)
  // The plan is still in the stack, so this goes back to it and closes the camera's screen.
  openScreen('vipStrategyStrategyDetail', {strategyId, ...camera})
  fireEvent.click(await screen.findByRole('button', {name: getCameraName(camera)}))
  expect(getContainer()?.navigation?.getCurrentRoute()?.name).toBe('vipStrategyServiceDetail')
})

test('stays on the plan if the user taps the camera from whose screen they came', async () => {
  simulatePhone()
  openComponent(PlanStoreRoot, 'vipStrategyIndex', {routeName: 'vipStrategyServiceDetail', ...camera})
  await expect.poll(() => getContainer()?.navigation?.isReady()).toBe(true)
  openScreen('vipStrategyStrategyDetail', {strategyId, ...camera})
  fireEvent.click(await screen.findByRole('button', {name: getCameraName(camera)}))
  expect(getContainer()?.navigation?.getCurrentRoute()?.name).toBe('vipStrategyStrategyDetail')
})

test('keeps asking about a change in the App Store after the cancel button has disappeared', async () => {
  const phone = simulatePhone({system: 'ios'})
  phone.cloud({answers: {'strategy.order.GetPayInfoByStrategyId': {payType: 'applePay'}}})
  const {id} = samplePlans.paidByCard
  openComponent(PlanStoreRoot, 'vipStrategyStrategyDetail', {strategyId: id})
  fireEvent.click(await screen.findByRole('button', {name: 'Cancel Auto-Renewal'}))
  await screen.findByText('Have you finished the modification?')

  const canceledPlan = {id, renewFlag: false, subscriptionStatus: 'canceled'}
  phone.cloud({answers: {'vas.protect.StrategyDeviceListNeutral': {strategyInfo: canceledPlan, deviceList: []}}})
  act(() => planChanges.record(id))
  await waitFor(() => expect(screen.queryByText('Cancel Auto-Renewal')).toBeNull())
  expect(screen.getByText('Have you finished the modification?')).toBeTruthy()
})
