import {NavigationRouteContext} from '@react-navigation/native'
import {use} from 'react'
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native'
import type {RouteName} from '../../core/routes'
import {sendSlide} from '../../core/track/createPlanTracking'
import {screenNameMap} from '../../core/track/screenNameMap'
import {createDebounce, type Debounce, useScrollDepthReport} from '../../core/track/useScrollDepthReport'

export interface ScrollTrackerFields {
  /** Screen name in analytics events. Defaults to the name that `screenNameMap` has for the route. */
  v_screen_name?: string | undefined
  v_is_shared_device?: boolean | undefined
}

/**
 * Returns a scroll handler that reports to analytics how far down the user scrolled. Screens without a name aren't
 * reported.
 */
export function useScrollTracker({v_screen_name, v_is_shared_device}: ScrollTrackerFields, shared?: Debounce) {
  const route = use(NavigationRouteContext)
  const name = v_screen_name ?? screenNameMap[route?.name as RouteName]
  return useScrollDepthReport(v_page_bottom => {
    if (name) sendSlide({v_screen_name: name, v_page_bottom, v_is_shared_device})
  }, shared)
}

const sharedDebounce = createDebounce()

interface ScrollTrackerOptions extends ScrollTrackerFields {
  callback?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
}

/** Returns a scroll handler for any scrollable view. If several are scrolled within a second, only one is reported. */
export function useSharedScrollTracker({callback, ...fields}: ScrollTrackerOptions = {}) {
  const track = useScrollTracker(fields, sharedDebounce)
  return (event: NativeSyntheticEvent<NativeScrollEvent>): void => {
    track(event)
    callback?.(event)
  }
}
