import {scaleElementSize} from '@app/runtime/phone/screenScale'

interface Page {
  /** Height of the window, and its bottom safe area inset. */
  height: number
  insetBottom: number
  /** Bottom edge of the video in the window while the page is scrolled to the top. */
  filmEnd: number
}

/** Heights of the controls at the bottom of the video, and of the like button with its count. */
const CONTROLS = 44
const BUTTON = 61

/** Distance between the like button at rest and the bottom of the window. */
export const likeBottom = (insetBottom: number) => scaleElementSize(40) + insetBottom

/** Returns how far the like button moves up to make room for the scroll-to-top button or for the video controls. */
export function likeLift(offset: number, {height, insetBottom, filmEnd}: Page): number {
  if (offset > height) return 72
  const button = scaleElementSize(BUTTON)
  const end = height - likeBottom(insetBottom)
  const controlsEnd = filmEnd - offset
  const isInTheWay = controlsEnd > end - button && controlsEnd - CONTROLS < end
  return isInTheWay ? button + CONTROLS : 0
}
