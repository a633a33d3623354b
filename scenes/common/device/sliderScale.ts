import type {Range, SliderRule} from '../../core/types'

/** One digit of a decimal step must not turn into fifteen. */
export const rounded = (value: number): number => Number(value.toFixed(6))

/** Which of the two markers a person moves. The other one rests a step outside the range. */
export const movable = (rule: SliderRule): [first: boolean, second: boolean] => [
  rule === '>' || rule === 'in',
  rule === '<' || rule === '=' || rule === 'in',
]

const isUpTo = (rule: SliderRule) => rule === '<' || rule === '='

/** Makes room for the marker that rests: of a track's ends, or of the markers' values. */
export const withRest = (rule: SliderRule, [low, high]: Range, step: number): Range => [
  isUpTo(rule) ? rounded(low - step) : low,
  rule === '>' ? rounded(high + step) : high,
]

interface Move {
  values: Range
  /** 0 or 1. */
  marker: number
  /** Where it is moved to, between two steps too. */
  to: number
  range: Range
  step: number
  /** How near the markers may come. */
  gap: number
}

/** The markers after one was moved: on a step, inside the range and never past the other. */
export function moveMarker({values, marker, to, range: [low, high], step, gap}: Move): Range {
  const onStep = rounded(low + Math.round((to - low) / step) * step)
  const [first, second] = values
  return marker === 0
    ? [between(onStep, low, Math.min(high, second - gap)), second]
    : [first, between(onStep, Math.max(low, first + gap), high)]
}

const between = (value: number, least: number, most: number) => Math.max(least, Math.min(most, value))
