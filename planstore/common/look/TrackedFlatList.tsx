import type {Ref} from 'react'
import {FlatList, type FlatListProps} from 'react-native'
import {type SlideFields, useSlides} from './useSlideTracker'

interface TrackedFlatListProps<Item> extends FlatListProps<Item>, SlideFields {
  ref?: Ref<FlatList<Item>>
}

/** `FlatList` that reports to analytics how far down the user scrolled. */
export function TrackedFlatList<Item>({
  v_screen_name,
  v_is_shared_device,
  onScroll,
  ...rest
}: TrackedFlatListProps<Item>) {
  const track = useSlides({v_screen_name, v_is_shared_device})
  return (
    <FlatList
      scrollEventThrottle={16}
      {...rest}
      onScroll={event => {
        if (!rest.horizontal) track(event)
        onScroll?.(event)
      }}
    />
  )
}
