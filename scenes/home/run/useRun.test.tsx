import {mockHost} from '@app/workbench/test/mockHost'
import {act, renderHook} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import type {RunOutcome} from './getRunOutcome'
import {useRun} from './useRun'

beforeEach(() => {
  mockHost()
  vi.useFakeTimers()
})
afterEach(() => vi.useRealTimers())

interface Run {
  send(): Promise<RunOutcome>
  statusAfterFailure?: 'none' | 'error'
}

async function startRun({send, statusAfterFailure = 'none'}: Run) {
  const onIdle = vi.fn()
  const {result} = renderHook(() => useRun(send, {statusAfterFailure, onIdle}))
  await act(async () => {
    void result.current.run()
  })
  return {getStatus: () => result.current.status, onIdle}
}
const wait = (ms: number) => act(() => void vi.advanceTimersByTime(ms))
const refuse = () => Promise.reject({code: 12100})

test.each<[string, Run & {shown: string}]>([
  ['a successful run', {send: async () => 'success', shown: 'success'}],
  ['a run in which a command failed', {send: async () => 'error', shown: 'error'}],
  ['a refused request that the button reports', {send: refuse, statusAfterFailure: 'error', shown: 'error'}],
])('shows the result of %s for five seconds', async (_case, {shown, ...run}) => {
  const {getStatus, onIdle} = await startRun(run)
  wait(4999)
  expect(getStatus()).toBe(shown)
  wait(1)
  expect(getStatus()).toBe('none')
  expect(onIdle).toHaveBeenCalledOnce()
})

test.each<[string, Run]>([
  ['a run that had nothing to do', {send: async () => 'nothingToRun', statusAfterFailure: 'error'}],
  ['a refused request that only a toast reports', {send: refuse, statusAfterFailure: 'none'}],
])('shows no result of %s', async (_case, run) => {
  const {getStatus, onIdle} = await startRun(run)
  expect(getStatus()).toBe('none')
  wait(5000)
  expect(onIdle).not.toHaveBeenCalled()
})
