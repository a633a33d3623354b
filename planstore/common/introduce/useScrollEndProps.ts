import {createScrollEndDetector} from '@app/ui/createScrollEndDetector'
import {useEffect, useEffectEvent, useState} from 'react'
import type {ScrollViewProps} from 'react-native'

/**
 * Returns props for a horizontal scroll view, which call `onScrollEnd` with the scroll offset once the view has come to
 * rest.
 */
export function useScrollEndProps(onScrollEnd: (offset: number) => void) {
  const [scrollEndDetector] = useState(createScrollEndDetector)
  const handleScrollEnd = useEffectEvent(onScrollEnd)
  useEffect(() => scrollEndDetector.listen(offset => handleScrollEnd(offset)), [scrollEndDetector])
  const startTouch = () => scrollEndDetector.setTouched(true)
  const endTouch = () => scrollEndDetector.setTouched(false)
  return {
    onTouchStart: startTouch,
    onTouchEnd: endTouch,
    onTouchCancel: endTouch,
    onScrollBeginDrag: startTouch,
    onScrollEndDrag: endTouch,
    onScroll: ({nativeEvent}) => scrollEndDetector.setOffset(nativeEvent.contentOffset.x),
  } satisfies ScrollViewProps
}
