import {NavigationRouteContext} from '@react-navigation/native'
import {use} from 'react'
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native'
import type {RouteName} from '../../core/routes'
import {sendSlide} from '../../core/track/planTracking'
import {screenNameMap} from '../../core/track/screenNameMap'
import {createRest, type Rest, useSlideRest} from '../../core/track/useSlideRest'

export interface SlideFields {
  /** Screen name in analytics events. Defaults to the name that `screenNameMap` has for the route. */
  v_screen_name?: string | undefined
  v_is_shared_device?: boolean | undefined
}

/**
 * Returns a scroll handler that reports to analytics how far down the user scrolled. Screens without a name aren't
 * reported.
 */
export function useSlides({v_screen_name, v_is_shared_device}: SlideFields, shared?: Rest) {
  const route = use(NavigationRouteContext)
  const name = v_screen_name ?? screenNameMap[route?.name as RouteName]
  return useSlideRest(v_page_bottom => {
    if (name) sendSlide({v_screen_name: name, v_page_bottom, v_is_shared_device})
  }, shared)
}

const rest = createRest()

interface SlideTrackerOptions extends SlideFields {
  callback?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
}

/**
 * Returns a scroll handler for any scrollable view. All views that use it share one timer, so scrolling several of them
 * is reported only once.
 */
export function useSlideTracker({callback, ...fields}: SlideTrackerOptions = {}) {
  const track = useSlides(fields, rest)
  return (event: NativeSyntheticEvent<NativeScrollEvent>): void => {
    track(event)
    callback?.(event)
  }
}
