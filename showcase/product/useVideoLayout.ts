import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {navigationBarHeight} from '@app/ui/metrics'
import {useState} from 'react'
import {useWindowDimensions} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {getMediaHeight} from '../common/getMediaHeight'
import type {Sized} from '../core/types'
import {getLikeButtonLift} from './getLikeButtonLift'

/** Returns the margins at the sides of the video, and between the video and the navigation bar. */
export const getVideoMargins = () => ({side: scaleElementSize(12.5), top: 12})

/** Returns the video's size, and the state of the floating buttons at the current scroll position. */
export function useVideoLayout(video: Sized = {}) {
  const window = useWindowDimensions()
  const insets = useSafeAreaInsets()
  const {side, top} = getVideoMargins()
  const width = window.width - 2 * side
  const size = {width, height: getMediaHeight(width, video)}
  const videoBottom = insets.top + navigationBarHeight + top + size.height
  const liftAt = (offset: number) =>
    getLikeButtonLift(offset, {height: window.height, insetBottom: insets.bottom, videoBottom})

  const [isScrolledFar, setFar] = useState(false)
  const [lift, setLift] = useState<number>()
  return {
    size,
    /** Whether the page is scrolled down by more than the window's height, which shows the scroll-to-top button. */
    isScrolledFar,
    /** Distance that the like button moves up to make room for the video controls or the scroll-to-top button. */
    lift: lift ?? liftAt(0),
    setScrollOffset(offset: number) {
      setFar(offset > window.height)
      setLift(liftAt(offset))
    },
  }
}
