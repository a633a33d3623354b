import {computeTimeData} from '../../common/device/ranges'
import {getRecenteredRow} from './getRecenteredRow'

interface EndlessWheelOptions {
  /** Number of values. The wheel shows 00 to `count` - 1. */
  count: number
  /** How often the wheel repeats its values, so that it can be turned far in both directions. */
  repeats: number
}

/** Returns the rows of a seemingly endless wheel for `MultiWheelPicker`, and converts between values and rows. */
export function createEndlessWheel({count, repeats}: EndlessWheelOptions) {
  const labels = computeTimeData(repeats, count)
  return {
    labels,
    /** Returns the row near the middle that shows the value. */
    toRow: (value: number): number => getRecenteredRow(labels, value),
    toValue: (row: number): number => row % count,
  }
}
