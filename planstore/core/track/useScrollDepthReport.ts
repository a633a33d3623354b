import {useState} from 'react'
import {Dimensions, type NativeScrollEvent, type NativeSyntheticEvent} from 'react-native'

type Frame = Pick<NativeScrollEvent, 'contentOffset' | 'layoutMeasurement' | 'contentSize'>

/** Returns 1 at the end of the content, otherwise 0. Undefined until the user has scrolled a quarter of the screen. */
export function getScrollDepth({contentOffset: {y}, ...frame}: Frame, screenHeight: number): 0 | 1 | undefined {
  if (y <= screenHeight / 4) return undefined
  return y + frame.layoutMeasurement.height + 5 >= frame.contentSize.height ? 1 : 0
}

/** Debounces a callback by one second. A call without a callback only cancels the pending one. */
export type Debounce = (then?: () => void) => void

export function createDebounce(): Debounce {
  let timer: ReturnType<typeof setTimeout> | undefined
  return callback => {
    clearTimeout(timer)
    timer = callback && setTimeout(callback, 1000)
  }
}

/**
 * Returns a scroll handler that reports how far the user has scrolled, one second after they stop and even if the view
 * has unmounted by then. Of several views that share a debouncer, only the one scrolled last is reported.
 */
export function useScrollDepthReport(report: (isBottom: 0 | 1) => void, shared?: Debounce) {
  const [own] = useState(createDebounce)
  const debounce = shared ?? own
  return ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>): void => {
    const depth = getScrollDepth(nativeEvent, Dimensions.get('window').height)
    debounce(depth === undefined ? undefined : () => report(depth))
  }
}
