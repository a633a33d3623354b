import {scaleElementSize} from '@app/runtime/phone/screenScale'

interface Page {
  /** Height of the window, and its bottom safe area inset. */
  height: number
  insetBottom: number
  /** Bottom edge of the video in the window while the page is scrolled to the top. */
  videoBottom: number
}

/** Heights of the controls at the bottom of the video, and of the like button with its count. */
const CONTROLS_HEIGHT = 44
const BUTTON_HEIGHT = 61

/** Distance between the like button at rest and the bottom of the window. */
export const getLikeButtonBottom = (insetBottom: number) => scaleElementSize(40) + insetBottom

/** Returns how far the like button moves up to make room for the scroll-to-top button or for the video controls. */
export function getLikeButtonLift(offset: number, {height, insetBottom, videoBottom}: Page): number {
  if (offset > height) return 72
  const button = scaleElementSize(BUTTON_HEIGHT)
  const end = height - getLikeButtonBottom(insetBottom)
  const controlsEnd = videoBottom - offset
  const isInTheWay = controlsEnd > end - button && controlsEnd - CONTROLS_HEIGHT < end
  return isInTheWay ? button + CONTROLS_HEIGHT : 0
}
