import {expect, onTestFinished, test, vi} from 'vitest'
import {planChanges} from './planChanges'

const PLAN_ID = 7

test('still knows of a plan change after the plan store is reopened', async () => {
  /** Loads the plan store's modules anew, with only the state that is stored on the phone. */
  async function reopenStore() {
    vi.resetModules()
    const [{planStore}, store] = await Promise.all([import('./appModel'), import('./planChanges')])
    await planStore.restore()
    return store.planChanges
  }
  const timeBefore = Date.now() - 1
  const store = await reopenStore()
  store.record(PLAN_ID)
  await expect.poll(async () => (await reopenStore()).hasChangedSince(timeBefore)).toBe(true)
})

// Otherwise, even newly fetched data would count as outdated until the clock reaches that time again.
test('ignores a plan change that was recorded while the clock was ahead', () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  planChanges.record(PLAN_ID)
  expect(planChanges.hasChangedSince(0)).toBe(true)
  vi.setSystemTime(Date.now() - 1000)
  expect(planChanges.hasChangedSince(0)).toBe(false)
})
