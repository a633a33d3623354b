import {createContext} from 'react'
import type {ScrollViewProps} from 'react-native'
import Animated, {type AnimatedRef, useAnimatedRef} from 'react-native-reanimated'

export const SortableScrollContext = createContext<AnimatedRef<Animated.ScrollView> | null>(null)

/** A scroll view that moves by itself while a row of a sortable list in it is dragged near its edges. */
export function SortableScroll(props: ScrollViewProps) {
  const scroll = useAnimatedRef<Animated.ScrollView>()
  return (
    <SortableScrollContext value={scroll}>
      <Animated.ScrollView showsVerticalScrollIndicator={false} {...props} ref={scroll} />
    </SortableScrollContext>
  )
}
