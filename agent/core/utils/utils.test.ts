import {act, renderHook} from '@testing-library/react'
import {afterEach, expect, test, vi} from 'vitest'
import {isTextOnlyRichText} from './richTextChecks'
import {getSecondThingModalRef, type ThingModel} from './thingModel'
import {useCountDown} from './useCountDown'

afterEach(() => void vi.useRealTimers())

test.each([
  ['<p>Hold <b>ten</b> seconds, 请稍候</p>', true],
  ['<p># Title</p>\n- **one**\n- https://example.org/ä', true],
  ['plain words', false],
  ['<p>see <a href="x">this</a></p>', false],
  ['<p>a</p>\n|b|c|', false],
  ['<p>🙂</p>', false],
])('%j holds words only: %s', (text, expected) => expect(isTextOnlyRichText(text)).toBe(expected))

test('a field inside a property is found, and a missing one is told', () => {
  const light: ThingModel = {
    properties: [
      {identifier: 'light', dataType: {specs: [{identifier: 'on', ref: '7'}]}},
      {identifier: 'mode', dataType: {specs: {ref: '9'}}},
    ],
  }
  expect(getSecondThingModalRef(light, 'light', 'on')).toBe('7')
  expect(getSecondThingModalRef(light, 'mode', 'any')).toBe('9')
  expect(() => getSecondThingModalRef(light, 'light', 'off')).toThrow('secondIdentifier error')
})

test('a countdown runs to zero and stops', () => {
  vi.useFakeTimers({now: 0})
  const {result} = renderHook(() => useCountDown({targetDate: 25 * 3_600_000}))
  expect(result.current[2]).toEqual({days: 1, hours: 1, minutes: 0, seconds: 0, milliseconds: 0})
  act(() => result.current[1](Date.now() + 1500))
  act(() => void vi.advanceTimersByTime(2000))
  expect(result.current[0]).toBe(0)
  expect(vi.getTimerCount()).toBe(0)
})
