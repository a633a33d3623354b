import {PixelRatio} from 'react-native'
import {ifAndroid, isAndroid} from './isAndroid'
import {getScreenHeight, getScreenWidth} from './windowSize'

/** Screen size that the layouts are designed for, in points. */
const DESIGN = {short: 375, long: 811}

export const isPortrait = (): boolean => getScreenWidth() < getScreenHeight()

const getWidthFactor = () => getScreenWidth() / (isPortrait() ? DESIGN.short : DESIGN.long)
const getHeightFactor = () => getScreenHeight() / (isPortrait() ? DESIGN.long : DESIGN.short)

/** Scales a size up on screens larger than 375 by 667 points. */
export function scaleMethod(size: number): number {
  const ratio = Math.min(getScreenHeight() / 667, getScreenWidth() / 375)
  return ratio > 1 ? Math.round(size * ratio) : size
}

/** Same as `scaleMethod`, but only on iOS. */
export const scaleElementSize = (size: number): number => (isAndroid() ? size : scaleMethod(size))

/** Scales a size from the design to the screen's width. */
export const scaleByWidth = (size: number): number => size * getWidthFactor()
export const scaleHeight = (size: number): number => size * getHeightFactor()

/** Scales a font size to the screen. The phone's font size setting has no effect, unless `followsPhone` is set. */
export const setSpText = (size: number, followsPhone = false): number =>
  (size * Math.min(getWidthFactor(), getHeightFactor())) / (followsPhone ? 1 : PixelRatio.getFontScale())

/**
 * Font scale factors by pixel ratio. The first is for narrow screens, the others are for wider screens of increasing
 * height.
 */
const fontFactors: Record<number, [number, number, number, number]> = {
  2: [0.95, 1, 1.15, 1.25],
  3: [1, 1.15, 1.2, 1.27],
  3.5: [1, 1.2, 1.25, 1.4],
}

export function scaleFontSize(size: number): number {
  const [narrow, low, middle, high] = fontFactors[PixelRatio.get()] ?? [1, 1, 1, 1]
  const height = getScreenHeight()
  if (getScreenWidth() <= 360) return size * narrow
  if (height < 667) return size * low
  return size * (height <= 735 ? middle : high)
}

/** Height and width, in points, of iPhones with a home indicator. */
const notchedScreens = ['812,375', '844,390', '780,360', '896,414', '926,428', '597.3333333333334,276', '932,430']

/** Whether the phone is an iPhone with a home indicator instead of a home button. */
export const isIphoneX = (): boolean =>
  !isAndroid() && notchedScreens.includes(`${getScreenHeight()},${getScreenWidth()}`)
export const ifIphoneX = <T>(notched: T, other: T): T => (isIphoneX() ? notched : other)
export const getBottomSpace = (): number => ifIphoneX(34, 0)
/** Returns the height of the tab bar, including the space below it. 0 on Android. */
export const getTabBarHeight = (): number => ifAndroid(0, ifIphoneX(93, 49))
