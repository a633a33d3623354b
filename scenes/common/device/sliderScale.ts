import type {Range, SliderRule} from '../../core/types'

/** Rounds away floating-point errors such as 0.30000000000000004. */
export const roundFloat = (value: number): number => Number(value.toFixed(6))

/**
 * Returns whether each marker is visible, so that the user can move it. A hidden marker stays one step outside the
 * range.
 */
export const getMarkerVisibility = (rule: SliderRule): [first: boolean, second: boolean] => [
  rule === '>' || rule === 'in',
  rule === '<' || rule === '=' || rule === 'in',
]

/**
 * Extends a range by one step on the side of the hidden marker: for "<", [0, 100] with a step of 5 becomes [-5, 100].
 * Used for the limits of the track and for the markers' values.
 */
export function extendForHiddenMarker(rule: SliderRule, [low, high]: Range, step: number): Range {
  if (rule === '<' || rule === '=') return [roundFloat(low - step), high]
  if (rule === '>') return [low, roundFloat(high + step)]
  return [low, high]
}

const snapToStep = (value: number, low: number, step: number): number =>
  roundFloat(low + Math.round((value - low) / step) * step)

/** Returns the step closest to the middle of the range, where a slider without a value starts. */
export const getMiddleStep = ([low, high]: Range, step = 1): number => snapToStep((low + high) / 2, low, step)

interface MarkerMove {
  values: Range
  /** Index of the moved marker, 0 or 1. */
  marker: number
  /** Requested value, which may lie between two steps. */
  to: number
  range: Range
  step: number
  /** Minimum difference between the markers' values. */
  gap: number
}

/**
 * Returns both markers' values after a move. The moved marker snaps to a step, stays in the range and never passes the
 * other one.
 */
export function moveMarker({values, marker, to, range: [low, high], step, gap}: MarkerMove): Range {
  const snapped = snapToStep(to, low, step)
  const [first, second] = values
  if (marker === 0) return [clamp(snapped, low, Math.min(high, second - gap)), second]
  return [first, clamp(snapped, Math.max(low, first + gap), high)]
}

const clamp = (value: number, least: number, most: number) => Math.max(least, Math.min(most, value))
