import type {Sized} from '../core/types'

/**
 * Calculates the display height of a video or image from its aspect ratio, which is limited to between 16:9 and 9:16.
 * If its width is unknown, half its height is used.
 */
export function getMediaHeight(width: number, {width: ownWidth = 0, height = 0}: Sized): number {
  const wanted = ownWidth > 0 && height > 0 ? (width * height) / ownWidth : height / 2
  return Math.min(Math.max(wanted, width * 0.5625), (width * 16) / 9)
}
