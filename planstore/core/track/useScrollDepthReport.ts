import {useState} from 'react'
import {Dimensions, type NativeScrollEvent, type NativeSyntheticEvent} from 'react-native'

type Frame = Pick<NativeScrollEvent, 'contentOffset' | 'layoutMeasurement' | 'contentSize'>

/** Distance from the end at which the content counts as scrolled to the bottom. */
const BOTTOM_TOLERANCE = 5

/** Returns 1 at the end of the content, otherwise 0. Undefined until the user has scrolled a quarter of the screen. */
export function getScrollDepth(
  {contentOffset, layoutMeasurement, contentSize}: Frame,
  screenHeight: number,
): 0 | 1 | undefined {
  if (contentOffset.y <= screenHeight / 4) return undefined
  const visibleEnd = contentOffset.y + layoutMeasurement.height
  return visibleEnd + BOTTOM_TOLERANCE >= contentSize.height ? 1 : 0
}

const REPORT_DELAY_MS = 1000

/** Delays a callback by one second. Another call within that time replaces it. */
export interface Debounce {
  run(callback: () => void): void
  cancel(): void
}

export function createDebounce(): Debounce {
  let timer: ReturnType<typeof setTimeout> | undefined
  return {
    run(callback) {
      clearTimeout(timer)
      timer = setTimeout(callback, REPORT_DELAY_MS)
    },
    cancel: () => clearTimeout(timer),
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
    if (depth === undefined) debounce.cancel()
    else debounce.run(() => report(depth))
  }
}
