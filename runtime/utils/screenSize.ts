import {Dimensions, PixelRatio} from 'react-native'
import {getApplicationInfo} from '../phone/applicationInfo'

export interface ScreenSize {
  screenWidth: number
  screenHeight: number
}

/** The window's size, or the host's word where the window has none yet; zeros where nobody knows. */
export async function getScreenSize(): Promise<ScreenSize> {
  const {width, height} = Dimensions.get('window')
  if (width > 0 && height > 0) return {screenWidth: width, screenHeight: height}
  const info = await getApplicationInfo(true)
  const screenWidth = Number(info.screen_width)
  const screenHeight = Number(info.screen_height)
  return screenWidth > 0 && screenHeight > 0 ? {screenWidth, screenHeight} : {screenWidth: 0, screenHeight: 0}
}

/** The service plug-ins are designed for 375 by 667 points. */
function scaled(size: number): number {
  const {width, height} = Dimensions.get('window')
  return size * Math.min(height / 667, width / 375) + 0.5
}

/** A size of the design that is 667 points high. */
export const scaleFrom667 = (size: number): number => Math.round(scaled(size))

/** A text size that the phone's own font size leaves alone. */
export const setSpText = (size: number): number =>
  Math.round((scaled(size) * PixelRatio.get()) / PixelRatio.getFontScale()) / 2
