import {bar} from '@app/ui/shapes'

/**
 * Position and size of an element, as stored on the phone. `w` and `h` are its coordinates in the parent, `fx` and `fy`
 * those on the screen.
 */
export interface GuideElementRect {
  w: number
  h: number
  width: number
  height: number
  fx: number
  fy: number
}

/** Larger than any screen. */
const MASK_SIZE = 10_000

/** Returns the SVG path of a mask that covers the whole screen except for a rounded rectangle around an element. */
export function getMaskPath({fx, fy, width, height}: GuideElementRect, widthOffset = 0, heightOffset = 0): string {
  const mask = `M0 0H${MASK_SIZE}V${MASK_SIZE}H0z`
  const cutout = bar(fx - widthOffset, fy - heightOffset, width + 2 * widthOffset, height + 2 * heightOffset, 6)
  return mask + cutout
}
