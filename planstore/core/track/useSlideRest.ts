import {useState} from 'react'
import {Dimensions, type NativeScrollEvent, type NativeSyntheticEvent} from 'react-native'

type Frame = Pick<NativeScrollEvent, 'contentOffset' | 'layoutMeasurement' | 'contentSize'>

/** 1 at the end of the page, 0 before it, nothing within the first quarter of a screen. */
export function slideDepth({contentOffset: {y}, ...frame}: Frame, screenHeight: number): 0 | 1 | undefined {
  if (y <= screenHeight / 4) return undefined
  return y + frame.layoutMeasurement.height + 5 >= frame.contentSize.height ? 1 : 0
}

/** Runs what it is given once a second has gone by without another call. */
export type Rest = (then?: () => void) => void

export function createRest(): Rest {
  let timer: ReturnType<typeof setTimeout> | undefined
  return then => {
    clearTimeout(timer)
    timer = then && setTimeout(then, 1000)
  }
}

/** For a view's scroll events: tells how far down it is once it has rested there for a second, also if it has closed by
 * then. Views that share a rest count as one. */
export function useSlideRest(report: (isBottom: 0 | 1) => void, shared?: Rest) {
  const [own] = useState(createRest)
  const rest = shared ?? own
  return ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>): void => {
    const depth = slideDepth(nativeEvent, Dimensions.get('window').height)
    rest(depth === undefined ? undefined : () => report(depth))
  }
}
