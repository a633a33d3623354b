import {getRunningPlugin} from '@app/runtime/runningPlugin'
import {type TrackingRecord, track} from '@app/runtime/track'

export function trackData(record: TrackingRecord = {}): void {
  const {name, version} = getRunningPlugin()
  track({...record, rn_version: version, rn_name: name})
}

/** Converts `v_is_shared_device` to "1" or "0", dropping values that aren't booleans. */
function getSharedDeviceFlag({v_is_shared_device: isShared}: TrackingRecord): '1' | '0' | undefined {
  if (typeof isShared !== 'boolean') return undefined
  return isShared ? '1' : '0'
}

const common = (event_id: string, record: TrackingRecord) => ({
  ...record,
  event_id,
  timestamp: record.timestamp || Date.now(),
  v_is_shared_device: getSharedDeviceFlag(record),
})

export const sendScreenView = (record: TrackingRecord): void =>
  trackData({...common('v_screen_view', record), stay_time: record.stay_time ?? 0})
export const sendScreenClick = (record: TrackingRecord): void => trackData(common('v_screen_click', record))
