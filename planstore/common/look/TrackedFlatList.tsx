/*
 * Wraps `FlatList` so that a scroll event goes to the tracker first and then to the caller's
 * `onScroll`.
 */
import type {Ref} from 'react'
import {FlatList, type FlatListProps} from 'react-native'
import {type ScrollTrackerFields, useScrollTracker} from './useScrollTracker'

interface TrackedFlatListProps<Item> extends FlatListProps<Item>, ScrollTrackerFields {
  ref?: Ref<FlatList<Item>>
}

/** `FlatList` that reports to analytics how far down the user scrolled. */
export function TrackedFlatList<Item>({
  v_screen_name,
  v_is_shared_device,
  onScroll,
  ...rest
}: TrackedFlatListProps<Item>) {
  const track = useScrollTracker({v_screen_name, v_is_shared_device})
  return (
    <FlatList
      scrollEventThrottle={16}
      {...rest}
      onScroll={event => {
        // A horizontal offset says nothing about how far down the user got. The caller's handler
        // still runs.
        if (!rest.horizontal) track(event)
        onScroll?.(event)
      }}
    />
  )
}
