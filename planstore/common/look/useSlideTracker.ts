import {NavigationRouteContext} from '@react-navigation/native'
import {use} from 'react'
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native'
import type {RouteName} from '../../core/routes'
import {sendSlide} from '../../core/track/planTracking'
import {screenNameMap} from '../../core/track/screenNameMap'
import {createRest, type Rest, useSlideRest} from '../../core/track/useSlideRest'

export interface SlideFields {
  /** What records call the screen; its route knows a name, too. */
  v_screen_name?: string | undefined
  v_is_shared_device?: boolean | undefined
}

/** For the scroll events of a view: records how far down a page was read. A screen without a name is not recorded. */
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

/** A scroll handler for any view that scrolls. All of them together record one rest. */
export function useSlideTracker({callback, ...fields}: SlideTrackerOptions = {}) {
  const track = useSlides(fields, rest)
  return (event: NativeSyntheticEvent<NativeScrollEvent>): void => {
    track(event)
    callback?.(event)
  }
}
