import {useRef} from 'react'
import {Dimensions, type NativeScrollEvent, type NativeSyntheticEvent} from 'react-native'

type Frame = Pick<NativeScrollEvent, 'contentOffset' | 'layoutMeasurement' | 'contentSize'>

/** 1 at the end of the page, 0 before it, nothing within the first quarter of a screen. */
export function slideDepth({contentOffset: {y}, ...frame}: Frame, screenHeight: number): 0 | 1 | undefined {
  if (y <= screenHeight / 4) return undefined
  return y + frame.layoutMeasurement.height + 5 >= frame.contentSize.height ? 1 : 0
}

export interface SlideTimer {
  current?: ReturnType<typeof setTimeout> | undefined
}

/** For a view's scroll events: tells how far down it is once it has rested there for a second, also if it has closed by
 * then. Views that share a timer count as one. */
export function useSlideRest(report: (isBottom: 0 | 1) => void, shared?: SlideTimer) {
  const own = useRef<SlideTimer['current']>(undefined)
  const timer = shared ?? own
  return ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>): void => {
    clearTimeout(timer.current)
    const depth = slideDepth(nativeEvent, Dimensions.get('window').height)
    if (depth !== undefined) timer.current = setTimeout(() => report(depth), 1000)
  }
}
