import {Dimensions, PixelRatio, StatusBar} from 'react-native'
import {initialWindowMetrics} from 'react-native-safe-area-context'

const DESIGN_WIDTH = 375

export const navigationBarHeight = 44

export const getScreenWidth = (): number => Dimensions.get('window').width

export const getStatusBarHeight = (): number => initialWindowMetrics?.insets.top ?? StatusBar.currentHeight ?? 0

/** A size of the design, which is 375 wide, on this phone's screen. */
export const scaleSize = (size: number): number =>
  PixelRatio.roundToNearestPixel((size * getScreenWidth()) / DESIGN_WIDTH)
