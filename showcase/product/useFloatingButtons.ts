import {useState} from 'react'
import {useWindowDimensions} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {getLikeButtonLift} from './getLikeButtonLift'

/**
 * Decides where a product page's floating buttons are. `videoBottom` is the bottom edge of the video in the window while
 * the page is scrolled to the top.
 */
export function useFloatingButtons(videoBottom: number) {
  const {height} = useWindowDimensions()
  const insets = useSafeAreaInsets()
  const getLift = (offset: number) => getLikeButtonLift(offset, {height, insetBottom: insets.bottom, videoBottom})

  const [isScrolledFar, setScrolledFar] = useState(false)
  /** Undefined until the first scroll event. */
  const [lift, setLift] = useState<number>()
  return {
    /** Whether the page is scrolled down by more than the window's height, which shows the scroll-to-top button. */
    isScrolledFar,
    /** Distance that the like button moves up to make room for the video controls or the scroll-to-top button. */
    likeButtonLift: lift ?? getLift(0),
    updateScrollOffset(offset: number) {
      setScrolledFar(offset > height)
      setLift(getLift(offset))
    },
  }
}
