import {getBottomSpace} from '@app/runtime/phone/screenScale'
import {getScreenHeight, getScreenWidth} from '@app/runtime/phone/windowSize'
import {getStatusBarHeight, navigationBarHeight} from '@app/ui/metrics'
import {StyleSheet} from 'react-native'

/** Layout constants. Those that depend on the screen are read on each access. */
export const sizes = {
  get screenHeight() {
    return getScreenHeight()
  },
  get screenWidth() {
    return getScreenWidth()
  },
  get bottomSpace() {
    return getBottomSpace()
  },
  get statusBarHeight() {
    return getStatusBarHeight()
  },
  $hairLineWidth: StyleSheet.hairlineWidth,
  $navBarHeight: navigationBarHeight,
  $taBarHeight: 49,
  $cardHeadHeight: 44,
  $padding: 20,
  $paddingSml: 10,
  $borderRadius: 2,
  $horizontalMarginSmall: 8,
  $horizontalMargin: 16,
  $textSize: 14,
  $textSmallSize: 12,
  $textLargeSize: 16,
}
