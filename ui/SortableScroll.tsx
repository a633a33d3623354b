import {createContext} from 'react'
import type {ScrollViewProps} from 'react-native'
import Animated, {type AnimatedRef, useAnimatedRef} from 'react-native-reanimated'
import {ScrollLockContext, useScrollLockState} from './useScrollLock'

export const SortableScrollContext = createContext<AnimatedRef<Animated.ScrollView> | null>(null)

/** Scroll view that scrolls by itself while a row of a `SortableList` inside it is dragged near its edges. */
export function SortableScroll(props: ScrollViewProps) {
  const scroll = useAnimatedRef<Animated.ScrollView>()
  const [isScrollLocked, setScrollLocked] = useScrollLockState()
  return (
    <SortableScrollContext value={scroll}>
      <ScrollLockContext value={setScrollLocked}>
        <Animated.ScrollView
          showsVerticalScrollIndicator={false}
          {...props}
          {...(isScrollLocked && {scrollEnabled: false})}
          ref={scroll}
        />
      </ScrollLockContext>
    </SortableScrollContext>
  )
}
