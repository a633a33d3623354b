import {Dimensions, PixelRatio} from 'react-native'
import {getApplicationInfo} from '../phone/applicationInfo'

// Helpers that no plug-in uses yet.

export interface ScreenSize {
  screenWidth: number
  screenHeight: number
}

/**
 * Returns the window's size or, if that isn't known yet, the size reported by the host. Both values are 0 if neither is
 * known.
 */
export async function getScreenSize(): Promise<ScreenSize> {
  const {width, height} = Dimensions.get('window')
  if (width > 0 && height > 0) return {screenWidth: width, screenHeight: height}
  const info = await getApplicationInfo(true)
  const screenWidth = Number(info.screen_width)
  const screenHeight = Number(info.screen_height)
  return screenWidth > 0 && screenHeight > 0 ? {screenWidth, screenHeight} : {screenWidth: 0, screenHeight: 0}
}

/** Window size of the service plug-ins' design, in points. */
const DESIGN_WIDTH = 375
const DESIGN_HEIGHT = 667

/** Scales a size from the design to the window. Adds half a point, so that rounding never makes the result smaller. */
function scaleToWindow(size: number): number {
  const {width, height} = Dimensions.get('window')
  return size * Math.min(height / DESIGN_HEIGHT, width / DESIGN_WIDTH) + 0.5
}

/** Scales a size from the design to the window and returns the next larger integer. */
export const scaleToWindowRounded = (size: number): number => Math.round(scaleToWindow(size))

/**
 * Returns a font size from the design, scaled to the window and independent of the phone's font scale. Rounds to whole
 * pixels, and assumes two pixels per point to convert them back.
 */
export function setSpText(size: number): number {
  const pixels = Math.round((scaleToWindow(size) * PixelRatio.get()) / PixelRatio.getFontScale())
  return pixels / 2
}
