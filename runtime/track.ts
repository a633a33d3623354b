import {NativeModules} from 'react-native'
import {withoutSecrets} from './errors/withoutSecrets'

export type TrackingRecord = Record<string, unknown>

/** The only function that sends events to the analytics backend. It doesn't wait for the result. */
export function track(record: TrackingRecord, event = 'Tracking'): void {
  try {
    NativeModules.SBAnalytics?.track(event, withoutSecrets(record))
  } catch (failure) {
    // Don't report this error: reporting would call `track` again.
    if (__DEV__) console.error(failure)
  }
}
