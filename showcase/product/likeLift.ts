import {scaleElementSize} from '@app/runtime/phone/screenScale'

interface Page {
  /** Of the phone's window, and what the phone keeps free at its lower edge. */
  height: number
  insetBottom: number
  /** Where the film ends in the window while the page is at its top. */
  filmEnd: number
}

/** Height of the controls along a film's lower edge, and of the button with its number. */
const CONTROLS = 44
const BUTTON = 61

/** Distance of the resting button from the lower edge. */
export const likeBottom = (insetBottom: number) => scaleElementSize(40) + insetBottom

/** How far the like button moves up: for the button that leads back to the top, or to keep the film's controls free. */
export function likeLift(offset: number, {height, insetBottom, filmEnd}: Page): number {
  if (offset > height) return 72
  const button = scaleElementSize(BUTTON)
  const end = height - likeBottom(insetBottom)
  const controlsEnd = filmEnd - offset
  const isInTheWay = controlsEnd > end - button && controlsEnd - CONTROLS < end
  return isInTheWay ? button + CONTROLS : 0
}
