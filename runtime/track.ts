import {NativeModules} from 'react-native'
import {withoutSecrets} from './errors/withoutSecrets'

export type TrackingRecord = Record<string, unknown>

/** The one place where records leave for the analytics backend. Nothing is awaited and nothing comes back. */
export function track(record: TrackingRecord, event = 'Tracking'): void {
  try {
    NativeModules.SBAnalytics?.track(event, withoutSecrets(record))
  } catch (failure) {
    // Reporting it would end up here again.
    if (__DEV__) console.error(failure)
  }
}
