import type {Sized} from '../core/types'

/**
 * Calculates the display height of a video or image from its aspect ratio, or takes half its height if the width is
 * unknown. The result stays between 16:9 and 9:16.
 */
export function mediaHeight(width: number, {width: ownWidth = 0, height = 0}: Sized): number {
  const wanted = ownWidth > 0 && height > 0 ? (width * height) / ownWidth : height / 2
  return Math.min(Math.max(wanted, width * 0.5625), (width * 16) / 9)
}
