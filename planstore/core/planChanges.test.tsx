/*
 * Checks when a plan change makes the plan store cover its data with a loading overlay, and how
 * long the change is remembered. The screen tests record a change, return to or reopen a screen,
 * and count progress bars. The last two tests call `planChanges` directly, for its stored time and
 * its handling of a clock that was set back.
 */
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {leaveAndReturn} from '@app/workbench/test/leaveAndReturn'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, screen, waitFor} from '@testing-library/react'
import {expect, onTestFinished, test, vi} from 'vitest'
import {PlanStoreRoot} from '../app/plugin'
import {planChanges} from './planChanges'

const COMPONENT = 'vipStrategyIndex'
const getLoadingOverlays = () => screen.queryAllByRole('progressbar')
const waitUntilUncovered = () => waitFor(() => expect(getLoadingOverlays()).toEqual([]))

/** Opens a screen of the plan store and changes a plan while the screen can't refetch, so that its data is stale. */
async function openStaleScreen(params: object) {
  const phone = simulatePhone()
  openComponent(PlanStoreRoot, COMPONENT, params)
  await screen.findAllByText(/^(Renews on|Camera 1$)/)
  await waitUntilUncovered()
  // The network must be off before the change is recorded, because `record` calls its listeners at
  // once and a successful refetch would make the data fresh again.
  phone.set({network: 'none'})
  act(() => planChanges.record(''))
  await waitUntilUncovered()
  phone.set({network: 'WiFi'})
}

test.each([
  ['the plan hub', {}],
  ['the list of all plans', {routeName: 'vipStrategyIndex'}],
  ["the list of a camera's plans", {routeName: 'vipStrategyStrategyList', ...sampleCameras.withWaitingPlan}],
])('after a plan change, covers %s until it has refetched, and only once', async (_page, params) => {
  await openStaleScreen(params)
  leaveAndReturn(COMPONENT)
  // Counted right after the return, without waiting, since the overlay disappears once the refetch
  // ends. The second return finds none, because the data is then newer than the change.
  expect(getLoadingOverlays()).toHaveLength(1)
  await waitUntilUncovered()
  leaveAndReturn(COMPONENT)
  expect(getLoadingOverlays()).toEqual([])
})

test("after a plan change, doesn't cover the introduction screen", async () => {
  await openStaleScreen({routeName: 'vipStrategyIntroduceForUser'})
  leaveAndReturn(COMPONENT)
  expect(getLoadingOverlays()).toEqual([])
})

test('after a plan change, covers a reopened plan hub until it has refetched, and only once', async () => {
  const phone = simulatePhone()
  async function openHub() {
    const hub = openComponent(PlanStoreRoot, COMPONENT)
    await screen.findAllByText(/^Renews on/)
    return hub
  }
  const firstHub = await openHub()
  await waitUntilUncovered()
  firstHub.unmount()
  // No hub is mounted at this point, so the next one can learn of the change only from the
  // recorded time, not through a listener.
  planChanges.record('')
  // `openHub` resolves only when plan text is on the screen. The delay keeps the refetch pending
  // until then, so that the overlay can still be counted.
  phone.cloud({delayMs: 1000})

  const secondHub = await openHub()
  expect(getLoadingOverlays()).toHaveLength(1)
  await waitUntilUncovered()
  secondHub.unmount()
  await openHub()
  expect(getLoadingOverlays()).toEqual([])
})

test('still knows of a plan change after the plan store is reopened', async () => {
  /** Loads the plan store's modules anew, with only the state that is stored on the phone. */
  async function reopenStore() {
    vi.resetModules()
    const [{planStore}, store] = await Promise.all([import('./appModel'), import('./planChanges')])
    await planStore.restore()
    return store.planChanges
  }
  // `hasChangedSince` compares strictly, so a change within the same millisecond wouldn't count.
  // With a start at 1000, the time is 999, and a change at 1000 is found.
  const timeBefore = Date.now() - 1
  const store = await reopenStore()
  store.record('')
  // Polls because `record` doesn't wait for the phone's storage. Each attempt loads the modules
  // again, so the answer can't come from memory.
  await expect.poll(async () => (await reopenStore()).hasChangedSince(timeBefore)).toBe(true)
})

test('ignores a plan change that was recorded while the clock was ahead', () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  planChanges.record('')
  expect(planChanges.hasChangedSince(0)).toBe(true)
  // The recorded time is now 1000 ms in the future, which fails the check against the current time
  // although it is still later than 0.
  vi.setSystemTime(Date.now() - 1000)
  expect(planChanges.hasChangedSince(0)).toBe(false)
})
