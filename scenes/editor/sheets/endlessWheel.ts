import {computeTimeData} from '../../common/device/ranges'

interface EndlessWheelOptions {
  /** Number of values. The wheel shows 00 to `count` - 1. */
  count: number
  /** How often the wheel repeats its values, so that it can be turned far in both directions. */
  repeats: number
  /** Row near the middle that shows 00. */
  zeroRow: number
}

/** Returns the rows of a seemingly endless wheel for `MultiWheelPicker`, and converts between values and rows. */
export const createEndlessWheel = ({count, repeats, zeroRow}: EndlessWheelOptions) => ({
  labels: computeTimeData(repeats, count),
  toRow: (value: number): number => zeroRow + value,
  toValue: (row: number): number => row % count,
})
