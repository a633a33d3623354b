import {PixelRatio} from 'react-native'
import {ifAndroid, isAndroid} from './isAndroid'
import {getScreenHeight, getScreenWidth} from './windowSize'

/** The screens are designed for 375 by 811 points. */
const DESIGN = {short: 375, long: 811}

export const isPortrait = (): boolean => getScreenWidth() < getScreenHeight()

const widthFactor = () => getScreenWidth() / (isPortrait() ? DESIGN.short : DESIGN.long)
const heightFactor = () => getScreenHeight() / (isPortrait() ? DESIGN.long : DESIGN.short)

/** A size of the design, made larger on a screen that is larger than 375 by 667. */
export function scaleMethod(size: number): number {
  const ratio = Math.min(getScreenHeight() / 667, getScreenWidth() / 375)
  return ratio > 1 ? Math.round(size * ratio) : size
}

/** The same, on iPhones only. */
export const scaleElementSize = (size: number): number => (isAndroid() ? size : scaleMethod(size))

/** A size of the design that is 811 points high. */
export const scaleFrom811 = (size: number): number => size * widthFactor()
export const scaleHeight = (size: number): number => size * heightFactor()

/** A text size that the phone's own font size leaves alone, unless `followsPhone`. */
export const setSpText = (size: number, followsPhone = false): number =>
  (size * Math.min(widthFactor(), heightFactor())) / (followsPhone ? 1 : PixelRatio.getFontScale())

/** By pixel ratio: on a narrow screen, on one below 667, below 736, and on higher ones. */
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

const notched = ['812,375', '844,390', '780,360', '896,414', '926,428', '597.3333333333334,276', '932,430']

/** An iPhone with a home indicator in place of a button. */
export const isIphoneX = (): boolean => !isAndroid() && notched.includes(`${getScreenHeight()},${getScreenWidth()}`)
export const ifIphoneX = <T>(notched: T, other: T): T => (isIphoneX() ? notched : other)
export const getBottomSpace = (): number => ifIphoneX(34, 0)
/** With the space below it; none on Android. */
export const getTabBarHeight = (): number => ifAndroid(0, ifIphoneX(93, 49))
