import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {navigationBarHeight} from '@app/ui/metrics'
import {useWindowDimensions} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {getMediaHeight} from '../common/getMediaHeight'
import type {Sized} from '../core/types'

/** Returns where a product's video is on its page. `media` has the size of the video itself. */
export function useVideoLayout(media: Sized = {}) {
  const window = useWindowDimensions()
  const insets = useSafeAreaInsets()
  const sideMargin = scaleElementSize(12.5)
  const topMargin = 12
  const width = window.width - 2 * sideMargin
  const height = getMediaHeight(width, media)
  return {
    sideMargin,
    topMargin,
    size: {width, height},
    /** Bottom edge of the video in the window while the page is scrolled to the top. */
    bottom: insets.top + navigationBarHeight + topMargin + height,
  }
}
