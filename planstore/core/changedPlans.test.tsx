import {leaveAndReturn} from '@app/workbench/test/leaveAndReturn'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, render, screen, waitFor} from '@testing-library/react'
import {expect, test, vi} from 'vitest'
import {PlanStoreRoot} from '../app/plugin'
import {changedPlans} from './changedPlans'

test.each([
  ['the plan hub', 'covered', {}],
  ['the list of all plans', 'covered', {routeName: 'vipStrategyIndex'}],
  ["the list of a camera's plans", 'covered', {routeName: 'vipStrategyStrategyList', deviceId: 'c12', channelId: '0'}],
  ['the introduction, which only lists cameras', 'free', {routeName: 'vipStrategyIntroduceForUser'}],
])('after a plan change, %s is %s while the plans are refetched', async (_page, state, ext) => {
  const phone = simulatePhone()
  render(<PlanStoreRoot component="vipStrategyIndex" hostProps={{ext: JSON.stringify(ext)}} />)
  await screen.findAllByText(/^(Renews on|Camera 1$)/)
  const covers = () => screen.queryAllByRole('progressbar')
  await waitFor(() => expect(covers()).toEqual([]))

  phone.set({network: 'none'})
  act(() => changedPlans.note(''))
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
  const open = () => render(<PlanStoreRoot component="vipStrategyIndex" hostProps={{}} />)
  const covers = () => screen.queryAllByRole('progressbar')
  const first = open()
  await screen.findAllByText(/^Renews on/)
  await waitFor(() => expect(covers()).toEqual([]))
  first.unmount()
  changedPlans.note('')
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

test('still treats older data as stale after the plan store was closed', async () => {
  const openStore = async () => {
    vi.resetModules()
    const [{planStore}, store] = await Promise.all([import('./appModel'), import('./changedPlans')])
    await planStore.restore()
    return store.changedPlans
  }
  const readAt = Date.now() - 1
  const opened = await openStore()
  opened.note('')
  await expect.poll(async () => (await openStore()).since(readAt)).toBe(true)
  // The clock was ahead when the plan changed.
  vi.setSystemTime(readAt - 1000)
  expect(opened.since(0)).toBe(false)
  vi.useRealTimers()
})
