import {useEffect, useState} from 'react'
import type {ScrollViewProps} from 'react-native'
import {createScrollEndDetector} from './createScrollEndDetector'
import {useLatest} from './useLatest'

interface ScrollEndOptions {
  axis: 'x' | 'y'
  onScroll?: (offset: number) => void
  /** Called when a touch or a drag begins or ends. */
  onTouch?: (isTouched: boolean) => void
  /** Called once the view has come to rest. */
  onEnd(offset: number): void
}

/** Returns props for a scroll view, and a function that tells whether it is moving. */
export function useScrollEnd({axis, onScroll, onTouch, onEnd}: ScrollEndOptions) {
  const latestOnEnd = useLatest(onEnd)
  const [detector] = useState(() => createScrollEndDetector(offset => latestOnEnd.current(offset)))
  useEffect(() => detector.stop, [detector])

  function handleTouch(isTouched: boolean) {
    detector.setTouched(isTouched)
    onTouch?.(isTouched)
  }
  return {
    isMoving: detector.isMoving,
    scrollViewProps: {
      onTouchStart: () => handleTouch(true),
      onTouchEnd: () => handleTouch(false),
      onTouchCancel: () => handleTouch(false),
      onScrollBeginDrag: () => handleTouch(true),
      onScrollEndDrag: () => handleTouch(false),
      onScroll({nativeEvent}) {
        const offset = nativeEvent.contentOffset[axis]
        detector.setOffset(offset)
        onScroll?.(offset)
      },
    } satisfies ScrollViewProps,
  }
}
