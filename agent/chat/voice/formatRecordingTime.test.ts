import {expect, test} from 'vitest'
import {formatRecordingTime} from './formatRecordingTime'

test.each([
  [7, 'tap', '0:07'],
  [7, 'hold', '00:07'],
  [60, 'hold', '01:00'],
] as const)('formats %d seconds of a recording by %s as %s', (seconds, mode, text) => {
  expect(formatRecordingTime(seconds, mode)).toBe(text)
})
