import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {leaveAndReturn} from '@app/workbench/test/leaveAndReturn'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, screen, waitFor} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {PlanStoreRoot} from '../app/plugin'
import {planChanges} from './planChanges'

test.each([
  ['the plan hub', 'covered', {}],
  ['the list of all plans', 'covered', {routeName: 'vipStrategyIndex'}],
  ["the list of a camera's plans", 'covered', {routeName: 'vipStrategyStrategyList', ...sampleCameras.withWaitingPlan}],
  ['the introduction screen', 'free', {routeName: 'vipStrategyIntroduceForUser'}],
])('loading overlay while refetching after a plan change: %s is %s', async (_page, state, ext) => {
  const phone = simulatePhone()
  openComponent(PlanStoreRoot, 'vipStrategyIndex', ext)
  await screen.findAllByText(/^(Renews on|Camera 1$)/)
  const covers = () => screen.queryAllByRole('progressbar')
  await waitFor(() => expect(covers()).toEqual([]))

  phone.set({network: 'none'})
  act(() => planChanges.record(''))
  await waitFor(() => expect(covers()).toEqual([]))
  phone.set({network: 'WiFi'})
  leaveAndReturn('vipStrategyIndex')
  expect(covers()).toHaveLength(state === 'covered' ? 1 : 0)
  await waitFor(() => expect(covers()).toEqual([]))
  leaveAndReturn('vipStrategyIndex')
  expect(covers()).toEqual([])
})

test('covers a reopened plan hub after a plan change until the plans are refetched', async () => {
  const phone = simulatePhone()
  const open = () => openComponent(PlanStoreRoot, 'vipStrategyIndex')
  const covers = () => screen.queryAllByRole('progressbar')
  const first = open()
  await screen.findAllByText(/^Renews on/)
  await waitFor(() => expect(covers()).toEqual([]))
  first.unmount()
  planChanges.record('')
  phone.cloud({delayMs: 1000})

  const second = open()
  await screen.findAllByText(/^Renews on/)
  expect(covers()).toHaveLength(1)
  await waitFor(() => expect(covers()).toEqual([]))
  second.unmount()
  open()
  await screen.findAllByText(/^Renews on/)
  expect(covers()).toEqual([])
})

test('still treats data from before a plan change as stale after the plan store is reopened', async () => {
  const openStore = async () => {
    vi.resetModules()
    const [{planStore}, store] = await Promise.all([import('./appModel'), import('./planChanges')])
    await planStore.restore()
    return store.planChanges
  }
  const readAt = Date.now() - 1
  const opened = await openStore()
  opened.record('')
  await expect.poll(async () => (await openStore()).hasChangedSince(readAt)).toBe(true)
  // Move the clock to before the recorded change, which is then ignored.
  vi.setSystemTime(readAt - 1000)
  expect(opened.hasChangedSince(0)).toBe(false)
  vi.useRealTimers()
})
