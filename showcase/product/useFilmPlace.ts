import {scaleElementSize} from '@app/runtime/phone/screenScale'
import {navigationBarHeight} from '@app/ui/metrics'
import {useState} from 'react'
import {useWindowDimensions} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {mediaHeight} from '../common/mediaHeight'
import type {Sized} from '../core/types'
import {likeLift} from './likeLift'

/** Returns the margins at the sides of the video, and between the video and the navigation bar. */
export const filmMargins = () => ({side: scaleElementSize(12.5), top: 12})

/** Returns the size of a product's video, and how the floating buttons make way for it while the page scrolls. */
export function useFilmPlace(film: Sized = {}) {
  const window = useWindowDimensions()
  const insets = useSafeAreaInsets()
  const {side, top} = filmMargins()
  const width = window.width - 2 * side
  const size = {width, height: mediaHeight(width, film)}
  const filmEnd = insets.top + navigationBarHeight + top + size.height
  const liftAt = (offset: number) => likeLift(offset, {height: window.height, insetBottom: insets.bottom, filmEnd})

  const [isFar, setFar] = useState(false)
  const [lift, setLift] = useState<number>()
  return {
    size,
    /** Whether the page is scrolled down by more than a screen. */
    isFar,
    /** How far the like button has moved up. */
    lift: lift ?? liftAt(0),
    onOffset(offset: number) {
      setFar(offset > window.height)
      setLift(liftAt(offset))
    },
  }
}
