import {PixelRatio} from 'react-native'
import {ifAndroid} from './isAndroid'
import {ifIphoneX} from './screenScale'
import {getScreenHeight, getScreenWidth} from './windowSize'

// Helpers that no screen uses yet.

/** Screen size that the layouts are designed for, in points. */
const DESIGN = {short: 375, long: 811}

export const isPortrait = (): boolean => getScreenWidth() < getScreenHeight()

const getWidthFactor = () => getScreenWidth() / (isPortrait() ? DESIGN.short : DESIGN.long)
const getHeightFactor = () => getScreenHeight() / (isPortrait() ? DESIGN.long : DESIGN.short)

/** Scales a size from the design to the screen's width. */
export const scaleByWidth = (size: number): number => size * getWidthFactor()
export const scaleHeight = (size: number): number => size * getHeightFactor()

/** Scales a font size to the screen. The phone's font size setting has no effect, unless `followsPhone` is set. */
export function setSpText(size: number, followsPhone = false): number {
  const scaledSize = size * Math.min(getWidthFactor(), getHeightFactor())
  // React Native multiplies font sizes by this scale.
  return followsPhone ? scaledSize : scaledSize / PixelRatio.getFontScale()
}

interface FontFactors {
  /** For screens up to 360 points wide. The other factors are for wider screens, by height. */
  narrow: number
  /** Less than 667 points high. */
  low: number
  /** Up to 735 points high. */
  middle: number
  high: number
}

const fontFactorsByPixelRatio: Record<number, FontFactors> = {
  2: {narrow: 0.95, low: 1, middle: 1.15, high: 1.25},
  3: {narrow: 1, low: 1.15, middle: 1.2, high: 1.27},
  3.5: {narrow: 1, low: 1.2, middle: 1.25, high: 1.4},
}

/** Scales a font size by the screen's pixel ratio and size. */
export function scaleFontSize(size: number): number {
  const factors = fontFactorsByPixelRatio[PixelRatio.get()]
  if (!factors) return size
  const height = getScreenHeight()
  if (getScreenWidth() <= 360) return size * factors.narrow
  if (height < 667) return size * factors.low
  return size * (height <= 735 ? factors.middle : factors.high)
}

/** Returns the height of the tab bar, including the space below it. 0 on Android. */
export const getTabBarHeight = (): number => ifAndroid(0, ifIphoneX(93, 49))
