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
/** How far the like button moves up to make room for the scroll-to-top button. */
const LIFT_ABOVE_SCROLL_TOP_BUTTON = 72

/** Distance between the like button at rest and the bottom of the window. */
export const getLikeButtonBottom = (insetBottom: number) => scaleElementSize(40) + insetBottom

/** Returns how far the like button moves up to make room for the scroll-to-top button or for the video controls. */
export function getLikeButtonLift(offset: number, {height, insetBottom, videoBottom}: Page): number {
  if (offset > height) return LIFT_ABOVE_SCROLL_TOP_BUTTON
  const buttonHeight = scaleElementSize(BUTTON_HEIGHT)
  const buttonBottom = height - getLikeButtonBottom(insetBottom)
  const buttonTop = buttonBottom - buttonHeight
  const controlsBottom = videoBottom - offset
  const controlsTop = controlsBottom - CONTROLS_HEIGHT
  const coversControls = controlsBottom > buttonTop && controlsTop < buttonBottom
  return coversControls ? buttonHeight + CONTROLS_HEIGHT : 0
}
