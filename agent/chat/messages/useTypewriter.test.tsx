import {act, renderHook} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {type TypewriterOptions, useTypewriter} from './useTypewriter'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const onEnd = vi.fn()
const type = (text: string, by: TypewriterOptions['by'] = 'letters') => {
  onEnd.mockClear()
  const {result, rerender} = renderHook(
    props => useTypewriter(props.text, {by, onEnd, isStreaming: props.isStreaming}),
    {
      initialProps: {text, isStreaming: false},
    },
  )
  return {
    shown: () => result.current,
    change: (next: string, isStreaming = false) => rerender({text: next, isStreaming}),
  }
}
// Advances the time by a little more than `ms`, as the animation ends up to one frame (16 ms) late.
const advanceTime = (ms: number) => act(() => vi.advanceTimersByTime(ms + 32))

test('types 50 letters in a second, and calls `onEnd` once', () => {
  const {shown} = type('x'.repeat(50))
  expect(shown()).toBe('')
  advanceTime(500)
  expect(shown().length).toBeGreaterThanOrEqual(25)
  expect(shown().length).toBeLessThan(30)
  expect(onEnd).not.toHaveBeenCalled()
  advanceTime(500)
  expect(shown()).toHaveLength(50)
  advanceTime(1000)
  expect(onEnd).toHaveBeenCalledOnce()
})

test('continues when the text grows, and starts again when it gets shorter', () => {
  const {shown, change} = type('x'.repeat(100))
  advanceTime(1000)
  const before = shown().length
  change('x'.repeat(150))
  expect(shown()).toHaveLength(before)
  advanceTime((150 - before) * 20)
  expect(shown()).toHaveLength(150)
  expect(onEnd).toHaveBeenCalledOnce()
  change('short')
  expect(shown()).toBe('')
  advanceTime(100)
  expect(shown()).toBe('short')
  expect(onEnd).toHaveBeenCalledTimes(2)
})

test('calls `onEnd` at once for an empty text', () => {
  expect(type('').shown()).toBe('')
  expect(onEnd).toHaveBeenCalledOnce()
})

test('types each new line in 300 ms, and calls `onEnd` only when no more can follow', () => {
  const {shown, change} = type('', 'stretches')
  onEnd.mockClear()
  change('one line', true)
  advanceTime(300)
  expect(shown()).toBe('one line')
  change('one line\nand a much longer one', true)
  advanceTime(300)
  expect(shown()).toBe('one line\nand a much longer one')
  expect(onEnd).not.toHaveBeenCalled()
  change('one line\nand a much longer one', false)
  expect(shown()).toBe('one line\nand a much longer one')
  expect(onEnd).toHaveBeenCalledOnce()
})

test('never shows half an emoji', () => {
  const {shown} = type('🙂🙂')
  for (let at = 0; at < 8; at++) {
    act(() => vi.advanceTimersByTime(16))
    expect(shown()).toMatch(/^(🙂)*$/u)
  }
})
