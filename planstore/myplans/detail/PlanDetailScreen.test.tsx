import {getCameraName} from '@app/workbench/cloud/household/getCameraName'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {refusal} from '@app/workbench/cloud/responses'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, fireEvent, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {getContainer} from '../../core/containers'
import {navigateTo} from '../../core/navigation'

const camera = sampleCameras.withPlan
const strategyId = samplePlans.endingSoonForTwoCameras.id

test("doesn't keep showing the first plan after the user opens another one from a camera's screen", async () => {
  simulatePhone()
  openComponent(PlanStoreRoot, 'vipStrategyIndex', {routeName: 'vipStrategyStrategyDetail', strategyId})
  await screen.findByText('Annual plan')
  const stack = getContainer()?.navigation as never
  act(() => navigateTo(stack, 'vipStrategyServiceDetail', camera))
  act(() => navigateTo(stack, 'vipStrategyStrategyDetail', {strategyId: samplePlans.waiting.id}))
  expect(screen.queryByText('Annual plan')).toBeNull()
  await screen.findByText('Monthly plan')
})

test.each(['vipStrategyStrategyDetail', 'vipStrategyGiftStrategy'])(
  "leaves time to read the error before closing if the plan can't be loaded: %s",
  async component => {
    const phone = simulatePhone()
    openComponent(PlanStoreRoot, component, {strategyId: 999})
    await screen.findByText('Failed to load. Please try again.')
    const closings = () => phone.calls('common/exitRnContainer')
    expect(closings()).toEqual([])
    await expect.poll(closings, {timeout: 3000}).toHaveLength(1)
  },
)

test.each([
  [
    'can be bought again even if the check for unused plans fails',
    'UserStrategyPageList',
    'Subscribe',
    'Select Cameras',
  ],
  [
    "shows an error if its benefits can't be loaded",
    'StrategyRightsListNeutral',
    /Monthly plan/,
    'Failed to load. Please try again.',
  ],
])('a plan %s', async (_case, method, pressed, shown) => {
  const phone = simulatePhone()
  phone.cloud({answers: {[`vas.protect.${method}`]: refusal(1, {message: 'no'})}})
  openComponent(PlanStoreRoot, 'vipStrategyStrategyDetail', {strategyId: samplePlans.endingSoon.id})
  fireEvent.click(await screen.findByRole('button', {name: pressed}))
  await screen.findByText(shown)
})

test('logs "no strategy" if the camera has no plan', async () => {
  const phone = simulatePhone()
  phone.cloud({answers: {'vas.protect.DeviceStrategyListNeutral': {strategyStatus: 'notExist', strategyList: []}}})
  openComponent(PlanStoreRoot, 'vipStrategyStrategyDetail', camera)
  await screen.findByText('Failed to load. Please try again.')
  await expect.poll(() => JSON.stringify(phone.records())).toContain('no strategy')
})

test("opens the camera's screen from a plan that was just bought for the camera", async () => {
  simulatePhone()
  openComponent(PlanStoreRoot, 'vipStrategyIndex', {routeName: 'vipStrategyStrategyDetail', strategyId, ...camera})
  fireEvent.click(await screen.findByText(getCameraName(camera)))
  await screen.findByText('Cloud Storage')
})

test.each([
  ["opens the camera's screen", {}, 'vipStrategyServiceDetail'],
  [
    "doesn't open the camera's screen again while it's right below",
    {routeName: 'vipStrategyServiceDetail', ...camera},
    'vipStrategyStrategyDetail',
  ],
])('a tap on a camera in the plan %s', async (_case, params, shown) => {
  simulatePhone()
  openComponent(PlanStoreRoot, 'vipStrategyIndex', params)
  await expect.poll(() => getContainer()?.navigation?.isReady()).toBe(true)
  const navigation = getContainer()?.navigation
  const stack = navigation as never
  act(() => navigateTo(stack, 'vipStrategyStrategyDetail', {strategyId}))
  act(() => navigateTo(stack, 'vipStrategyServiceDetail', camera))
  act(() => navigateTo(stack, 'vipStrategyStrategyDetail', {strategyId, ...camera}))
  fireEvent.click(await screen.findByRole('button', {name: getCameraName(camera)}))
  expect(navigation?.getCurrentRoute()?.name).toBe(shown)
})
