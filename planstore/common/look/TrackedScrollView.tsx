/*
 * Wraps `ScrollView` so that a scroll event goes to the tracker first and then to the caller's
 * `onScroll`.
 */
import type {Ref} from 'react'
import {ScrollView, type ScrollViewProps} from 'react-native'
import {type ScrollTrackerFields, useScrollTracker} from './useScrollTracker'

interface TrackedScrollViewProps extends ScrollViewProps, ScrollTrackerFields {
  ref?: Ref<ScrollView>
}

/** `ScrollView` that reports to analytics how far down the user scrolled. */
export function TrackedScrollView({v_screen_name, v_is_shared_device, onScroll, ...rest}: TrackedScrollViewProps) {
  const track = useScrollTracker({v_screen_name, v_is_shared_device})
  return (
    <ScrollView
      scrollEventThrottle={16}
      {...rest}
      onScroll={event => {
        // Sideways scrolling is left out, because its offset isn't a depth on the page. The caller
        // still gets the event.
        if (!rest.horizontal) track(event)
        onScroll?.(event)
      }}
    />
  )
}
