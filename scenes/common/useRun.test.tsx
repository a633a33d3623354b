import {fakeHost} from '@app/runtime/errors/fakeHost'
import {act, renderHook} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import type {RunReply} from '../core/services/sceneServices'
import {useLoad} from './useLoad'
import {useRun} from './useRun'

beforeEach(() => {
  fakeHost()
  vi.useFakeTimers()
})
afterEach(() => vi.useRealTimers())

const failure = {code: 12100}

test.each<[string, () => Promise<RunReply | undefined>, 'idle' | 'error', string, number]>([
  ['a run that worked', async () => ({}), 'idle', 'success', 1],
  ['a command that failed', async () => ({resultList: [{cmdList: [{success: false}]}]}), 'idle', 'error', 1],
  ['nothing to run', async () => ({noCmds: true}), 'error', 'none', 0],
  ['a refused request', () => Promise.reject(failure), 'idle', 'none', 0],
  ['a refused request that shows', () => Promise.reject(failure), 'error', 'error', 1],
])('%s is shown for five seconds', async (_case, send, failed, shown, rests) => {
  const onRest = vi.fn()
  const {result} = renderHook(() => useRun(send, {failed, onRest}))
  await act(async () => {
    void result.current.run()
  })
  expect(result.current.status).toBe(shown)
  act(() => void vi.advanceTimersByTime(5000))
  expect(result.current.status).toBe('none')
  expect(onRest).toHaveBeenCalledTimes(rests)
})

test('a load that fails shows it after a second, and keeps what was there; a newer one takes its place', async () => {
  const answers: {resolve(value: string): void; reject(reason: unknown): void}[] = []
  const read = () => new Promise<string>((resolve, reject) => answers.push({resolve, reject}))
  const {result} = renderHook(() => useLoad(read))
  await act(async () => answers[0]?.resolve('first'))
  expect(result.current).toMatchObject({status: 'ready', data: 'first'})

  act(() => void result.current.reload())
  await act(async () => answers[1]?.reject(failure))
  expect(result.current.status).toBe('loading')
  act(() => void vi.advanceTimersByTime(1000))
  expect(result.current).toMatchObject({status: 'failed', data: 'first'})

  act(() => void result.current.reload())
  act(() => void result.current.reload())
  await act(async () => answers[3]?.resolve('newest'))
  await act(async () => answers[2]?.resolve('late'))
  expect(result.current).toMatchObject({status: 'ready', data: 'newest'})
})
