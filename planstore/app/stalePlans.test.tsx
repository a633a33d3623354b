import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {leaveAndReturn} from '@app/workbench/test/leaveAndReturn'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, screen, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {planChanges} from '../core/planChanges'
import {PlanStoreRoot} from './plugin'

/** Component that opens the plan hub, unless the launch parameters name another screen. */
const COMPONENT = 'vipStrategyIndex'
/** Recorded instead of an ID if it isn't known which plan has changed. */
const UNKNOWN_PLAN = ''
const getLoadingOverlays = () => screen.queryAllByRole('progressbar')
const waitUntilUncovered = () => waitFor(() => expect(getLoadingOverlays()).toEqual([]))

/**
 * Opens the hub, or the screen that `params` name, and changes a plan while the screen can't refetch, so that its data
 * is stale.
 */
async function openStaleScreen(params: object) {
  const phone = simulatePhone()
  openComponent(PlanStoreRoot, COMPONENT, params)
  // The introduction of plans lists cameras, and the other screens list plans.
  await screen.findAllByText(/^(Renews on|Camera 1$)/)
  await waitUntilUncovered()
  phone.set({network: 'none'})
  act(() => planChanges.record(UNKNOWN_PLAN))
  // A screen that lists plans refetches them after the change, which fails without a network.
  await waitUntilUncovered()
  phone.set({network: 'WiFi'})
}

test.each([
  ['the hub', {}],
  // This screen has the same name as the component that opens the hub.
  ['the list of all plans', {routeName: 'vipStrategyIndex'}],
  ["the list of a camera's plans", {routeName: 'vipStrategyStrategyList', ...sampleCameras.frontDoor}],
])('covers %s when the user returns after a plan change, until it has refetched', async (_page, params) => {
  await openStaleScreen(params)
  leaveAndReturn(COMPONENT)
  expect(getLoadingOverlays()).toHaveLength(1)
  await waitUntilUncovered()
  // Its data is up to date now, so the next return doesn't cover it.
  leaveAndReturn(COMPONENT)
  expect(getLoadingOverlays()).toEqual([])
})

// Only the cameras on this screen may be stale, and they are disabled until they have been refetched.
test("doesn't cover the introduction of plans when the user returns after a plan change", async () => {
  await openStaleScreen({routeName: 'vipStrategyIntroduceForUser'})
  leaveAndReturn(COMPONENT)
  expect(getLoadingOverlays()).toEqual([])
})

test('covers a hub that is reopened after a plan change, until it has refetched', async () => {
  const phone = simulatePhone()
  async function openHub() {
    const hub = openComponent(PlanStoreRoot, COMPONENT)
    await screen.findAllByText(/^Renews on/)
    return hub
  }
  const firstHub = await openHub()
  await waitUntilUncovered()
  firstHub.unmount()
  planChanges.record(UNKNOWN_PLAN)
  // Until the server responds, the hub shows cached plans.
  phone.cloud({delayMs: 1000})

  const secondHub = await openHub()
  expect(getLoadingOverlays()).toHaveLength(1)
  await waitUntilUncovered()
  // The cached data is up to date now, so the next hub isn't covered.
  secondHub.unmount()
  await openHub()
  expect(getLoadingOverlays()).toEqual([])
})
