import {getMediaHeight} from '../common/getMediaHeight'
import type {Sized} from '../core/types'

const TEXT_HEIGHT = 70
const GAP = 8

/** Distributes cards of this width over two columns. Each goes to the shorter one, or to the left if both are equal. */
export function splitIntoColumns<T extends Sized>(products: readonly T[], width: number): [T[], T[]] {
  const columns: [T[], T[]] = [[], []]
  const heights: [number, number] = [0, 0]
  for (const product of products) {
    const side = heights[0] <= heights[1] ? 0 : 1
    columns[side].push(product)
    heights[side] += getMediaHeight(width, product) + TEXT_HEIGHT + GAP
  }
  return columns
}
