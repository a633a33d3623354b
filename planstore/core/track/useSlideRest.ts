import {useState} from 'react'
import {Dimensions, type NativeScrollEvent, type NativeSyntheticEvent} from 'react-native'

type Frame = Pick<NativeScrollEvent, 'contentOffset' | 'layoutMeasurement' | 'contentSize'>

/** Returns 1 at the end of the content, 0 before it, and undefined within the first quarter of a screen height. */
export function slideDepth({contentOffset: {y}, ...frame}: Frame, screenHeight: number): 0 | 1 | undefined {
  if (y <= screenHeight / 4) return undefined
  return y + frame.layoutMeasurement.height + 5 >= frame.contentSize.height ? 1 : 0
}

/** Debounces a callback by one second. A call without a callback only cancels the pending one. */
export type Rest = (then?: () => void) => void

export function createRest(): Rest {
  let timer: ReturnType<typeof setTimeout> | undefined
  return then => {
    clearTimeout(timer)
    timer = then && setTimeout(then, 1000)
  }
}

/**
 * Returns a scroll handler that reports how far the user has scrolled once the view has rested for a second, even if it
 * has unmounted by then. Views that share a debouncer report only the last rest.
 */
export function useSlideRest(report: (isBottom: 0 | 1) => void, shared?: Rest) {
  const [own] = useState(createRest)
  const rest = shared ?? own
  return ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>): void => {
    const depth = slideDepth(nativeEvent, Dimensions.get('window').height)
    rest(depth === undefined ? undefined : () => report(depth))
  }
}
