import {NativeModules} from 'react-native'
import {maskSecrets} from './errors/maskSecrets'

export type TrackingRecord = Record<string, unknown>

/** Sends an event to the analytics backend, with secrets masked. All events go through this function. */
export function track(record: TrackingRecord, event = 'Tracking'): void {
  try {
    NativeModules.SBAnalytics?.track(event, maskSecrets(record))
  } catch (failure) {
    // Don't report this error, as reporting would call `track` again.
    if (__DEV__) console.error(failure)
  }
}
