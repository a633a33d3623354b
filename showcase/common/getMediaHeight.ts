import type {Sized} from '../core/types'

/**
 * Calculates the display height of a video or image from its aspect ratio, which is limited to between 16:9 and 9:16.
 * If its width is unknown, half its height is used.
 */
export function getMediaHeight(width: number, {width: mediaWidth = 0, height: mediaHeight = 0}: Sized): number {
  const isRatioKnown = mediaWidth > 0 && mediaHeight > 0
  const height = isRatioKnown ? (width * mediaHeight) / mediaWidth : mediaHeight / 2
  const minHeight = (width * 9) / 16
  const maxHeight = (width * 16) / 9
  return Math.min(Math.max(height, minHeight), maxHeight)
}
