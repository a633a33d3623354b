import {act, renderHook} from '@testing-library/react'
import {afterEach, beforeEach, expect, test, vi} from 'vitest'
import {type TypewriterOptions, useTypewriter} from './useTypewriter'

const MS_PER_LETTER = 20
const FIXED_DURATION_MS = 300
/** The animation ends with the first frame after its duration. */
const FRAME_MS = 16

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

function startTyping(text: string, options: Partial<TypewriterOptions> = {}) {
  const onEnd = vi.fn()
  const {result, rerender} = renderHook(
    (changes: Partial<TypewriterOptions> & {text: string}) =>
      useTypewriter(changes.text, {duration: 'perLetter', onEnd, ...options, ...changes}),
    {initialProps: {text}},
  )
  return {
    onEnd,
    getShownText: () => result.current,
    change: (text: string, changes: Partial<TypewriterOptions> = {}) => rerender({text, ...changes}),
  }
}

const advanceTime = (ms: number) => act(() => vi.advanceTimersByTime(ms + FRAME_MS))

test('types one letter after another', () => {
  const {getShownText} = startTyping('x'.repeat(50))
  expect(getShownText()).toBe('')
  advanceTime(25 * MS_PER_LETTER)
  expect(getShownText().length).toBeGreaterThanOrEqual(25)
  expect(getShownText().length).toBeLessThan(30)
  advanceTime(25 * MS_PER_LETTER)
  expect(getShownText()).toHaveLength(50)
})

test('calls `onEnd` once, when the whole text is shown', () => {
  const {onEnd} = startTyping('x'.repeat(50))
  advanceTime(40 * MS_PER_LETTER)
  expect(onEnd).not.toHaveBeenCalled()
  advanceTime(100 * MS_PER_LETTER)
  expect(onEnd).toHaveBeenCalledOnce()
})

test('calls `onEnd` at once for an empty text', () => {
  const {onEnd} = startTyping('')
  expect(onEnd).toHaveBeenCalledOnce()
})

test('continues when the text gets longer', () => {
  const {getShownText, change} = startTyping('x'.repeat(100))
  advanceTime(50 * MS_PER_LETTER)
  const typedLength = getShownText().length
  change('x'.repeat(150))
  expect(getShownText()).toHaveLength(typedLength)
  advanceTime((150 - typedLength) * MS_PER_LETTER)
  expect(getShownText()).toHaveLength(150)
})

test('starts again when the text gets shorter than what is shown', () => {
  const {getShownText, change} = startTyping('x'.repeat(100))
  advanceTime(50 * MS_PER_LETTER)
  change('short')
  expect(getShownText()).toBe('')
  advanceTime('short'.length * MS_PER_LETTER)
  expect(getShownText()).toBe('short')
})

test('types new text of any length in the same time if the duration is fixed', () => {
  const {getShownText, change} = startTyping('one line', {duration: 'fixed'})
  advanceTime(FIXED_DURATION_MS)
  expect(getShownText()).toBe('one line')
  change('one line\nand a much longer one')
  advanceTime(FIXED_DURATION_MS)
  expect(getShownText()).toBe('one line\nand a much longer one')
})

test("doesn't call `onEnd` while more text may follow", () => {
  const {onEnd, change} = startTyping('one line', {isStreaming: true})
  advanceTime(1000)
  expect(onEnd).not.toHaveBeenCalled()
  change('one line', {isStreaming: false})
  expect(onEnd).toHaveBeenCalledOnce()
})

test('never shows half an emoji', () => {
  const {getShownText} = startTyping('🙂🙂')
  // Each emoji consists of two UTF-16 code units, which must appear together.
  for (let frame = 0; frame < 8; frame++) {
    act(() => vi.advanceTimersByTime(FRAME_MS))
    expect(getShownText()).toMatch(/^(🙂)*$/u)
  }
})
