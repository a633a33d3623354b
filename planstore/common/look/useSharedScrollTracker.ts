import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native'
import {createDebounce} from '../../core/track/useScrollDepthReport'
import {type ScrollTrackerFields, useScrollTracker} from './useScrollTracker'

interface SharedScrollTrackerOptions extends ScrollTrackerFields {
  callback?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
}

const sharedDebounce = createDebounce()

/** Returns a scroll handler for any scrollable view. If several are scrolled within a second, only one is reported. */
export function useSharedScrollTracker({callback, ...fields}: SharedScrollTrackerOptions = {}) {
  const track = useScrollTracker(fields, sharedDebounce)
  return (event: NativeSyntheticEvent<NativeScrollEvent>): void => {
    track(event)
    callback?.(event)
  }
}
