import {isAndroid} from './isAndroid'
import {getScreenHeight, getScreenWidth} from './windowSize'

/** Scales a size up on screens larger than 375 by 667 points. */
export function scaleMethod(size: number): number {
  const ratio = Math.min(getScreenHeight() / 667, getScreenWidth() / 375)
  return ratio > 1 ? Math.round(size * ratio) : size
}

/** Same as `scaleMethod`, but only on iOS. */
export const scaleElementSize = (size: number): number => (isAndroid() ? size : scaleMethod(size))

/**
 * Height and width, in points, of iPhones with a home indicator. The fractional size is that of a screen with 828 by 1792
 * pixels at a pixel ratio of 3.
 */
const notchedScreens = ['812,375', '844,390', '780,360', '896,414', '926,428', '597.3333333333334,276', '932,430']

/** Whether the phone is an iPhone with a home indicator instead of a home button. */
export const isIphoneX = (): boolean =>
  !isAndroid() && notchedScreens.includes(`${getScreenHeight()},${getScreenWidth()}`)
export const ifIphoneX = <T>(notched: T, other: T): T => (isIphoneX() ? notched : other)
/** Returns the height of the area around the home indicator, in points. 0 on phones without one. */
export const getBottomSpace = (): number => ifIphoneX(34, 0)
