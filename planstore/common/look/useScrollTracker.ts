import {NavigationRouteContext} from '@react-navigation/native'
import {use} from 'react'
import type {RouteName} from '../../core/routes'
import {sendSlide} from '../../core/track/createPlanTracking'
import {screenNameMap} from '../../core/track/screenNameMap'
import {type Debounce, useScrollDepthReport} from '../../core/track/useScrollDepthReport'

export interface ScrollTrackerFields {
  /** Screen name in analytics events. Defaults to the name that `screenNameMap` has for the route. */
  v_screen_name?: string | undefined
  v_is_shared_device?: boolean | undefined
}

/**
 * Returns a scroll handler that reports to analytics how far down the user scrolled. Screens without a name aren't
 * reported. Of several views with the same `debounce`, only the one scrolled last is reported.
 */
export function useScrollTracker({v_screen_name, v_is_shared_device}: ScrollTrackerFields, debounce?: Debounce) {
  const route = use(NavigationRouteContext)
  const screenName = v_screen_name ?? screenNameMap[route?.name as RouteName]
  return useScrollDepthReport(v_page_bottom => {
    if (screenName) sendSlide({v_screen_name: screenName, v_page_bottom, v_is_shared_device})
  }, debounce)
}
