import {bar} from '@app/ui/shapes'

/** Where an element stands: in its parent (`w`, `h`) and on the screen (`fx`, `fy`), with its size. */
export interface GuideElementRect {
  w: number
  h: number
  width: number
  height: number
  fx: number
  fy: number
}

/** Larger than any screen. */
const FAR = 10_000

/** Outline of everything but one element: the whole screen and, inside it, a rounded window around the element. */
export function maskOutline({fx, fy, width, height}: GuideElementRect, widthOffset = 0, heightOffset = 0): string {
  const window = bar(fx - widthOffset, fy - heightOffset, width + 2 * widthOffset, height + 2 * heightOffset, 6)
  return `M0 0H${FAR}V${FAR}H0z${window}`
}
