import {tryParseJson} from '@app/runtime/utils/json'
import type {Range} from '../../core/types'

/** Parses a range stored as JSON. Limits that are missing or unreadable default to those of the full range. */
export function getRange(json: unknown, full: Range): Range {
  const {min, max} = tryParseJson<{min: unknown; max: unknown}>(String(json))
  return [Number(min ?? full[0]), Number(max ?? full[1])]
}

/** Returns a slider's two values for a status condition. One that the rule doesn't need is a limit of the full range. */
export function getStatusRange(
  {min, max, value, rule}: {min?: number | string; max?: number | string; value?: number | string; rule?: string},
  [low, high]: Range,
): Range {
  if (rule === 'in') return [Number(min), Number(max)]
  return rule === '>' ? [Number(value), high] : [low, Number(value)]
}

export type Duration = [hours: number, minutes: number, seconds: number]

/** Splits a number of seconds into hours, minutes and seconds. */
export const getTimeListByValue = (seconds: number | string = 0): Duration => {
  const total = Number(seconds) || 0
  return [Math.floor(total / 3600), Math.floor((total % 3600) / 60), total % 60]
}

/** Formats hours, minutes and seconds like "1h30s", without the parts that are zero. */
export function getTimeLabelByList([hours, minutes, seconds]: readonly number[]): string {
  let label = ''
  if (hours) label += `${hours}h`
  if (minutes) label += `${minutes}min`
  if (seconds) label += `${seconds}s`
  return label || '0s'
}

/** Pads a number to at least two digits. */
export const padZero = (value: number | string): string => String(Number(value)).padStart(2, '0')

/** Returns the values of a seemingly endless wheel: 00 to `count` - 1, repeated `repeat` times. */
export const computeTimeData = (repeat: number, count: number): string[] =>
  Array.from({length: repeat * count}, (_, index) => padZero(index % count))
