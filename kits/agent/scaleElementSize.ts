import {isAndroid} from '@app/runtime/isAndroid'
import {getScreenHeight, getScreenWidth} from '@app/runtime/windowSize'

/** A size of the design, made larger on an iPhone whose screen is larger than the design's 375 by 667. */
export function scaleElementSize(size: number): number {
  if (isAndroid()) return size
  const ratio = Math.min(getScreenHeight() / 667, getScreenWidth() / 375)
  return ratio > 1 ? Math.round(size * ratio) : size
}
