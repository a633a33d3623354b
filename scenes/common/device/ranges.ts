import {tryParseJson} from '@app/runtime/utils/json'
import type {Range} from '../../core/types'

/** Parses a range stored as JSON. Missing limits default to those of the full range. */
export function getRange(json: unknown, full: Range): Range {
  const {min, max} = tryParseJson<{min: unknown; max: unknown}>(String(json))
  return [Number(min ?? full[0]), Number(max ?? full[1])]
}

/** Returns the part of the full range in which a status condition is met. */
export function getStatusRange(
  {min, max, value, rule}: {min?: number | string; max?: number | string; value?: number | string; rule?: string},
  [low, high]: Range,
): Range {
  if (rule === 'in') return [Number(min), Number(max)]
  return rule === '>' ? [Number(value), high] : [low, Number(value)]
}

export type Duration = [hours: number, minutes: number, seconds: number]

export const getTimeListByValue = (seconds: number | string = 0): Duration => {
  const all = Number(seconds) || 0
  return [Math.floor(all / 3600), Math.floor((all % 3600) / 60), all % 60]
}

export const getTimeLabelByList = (duration: readonly number[]): string =>
  ['h', 'min', 's'].map((unit, at) => (duration[at] ? duration[at] + unit : '')).join('') || '0s'

/** Pads a number to at least two digits. */
export const padZero = (value: number | string): string => String(Number(value)).padStart(2, '0')

/** Returns the values of a seemingly endless wheel: 00 to `count` - 1, repeated `repeat` times. */
export const computeTimeData = (repeat: number, count: number): string[] =>
  Array.from({length: repeat * count}, (_, index) => padZero(index % count))
