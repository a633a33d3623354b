import {track} from '@app/runtime/track'
import {buildInfo} from './buildInfo'
import {showcaseBundleConfig} from './config'

/** `start_time` and `stay_time` are in milliseconds, a video's durations and positions in seconds. */
export interface ScreenView {
  screen_name?: string
  start_time?: number
  stay_time?: number
  [field: string]: unknown
}

/** Sends an analytics event about a visit to a screen, or about a video that was watched. */
export function sendScreenView(view: ScreenView): void {
  const {screen_name = '', start_time, stay_time = 0} = view
  track({
    ...view,
    event_id: `m_AppViewScreen_${screen_name}`,
    timestamp: Date.now(),
    start_time: start_time || '',
    stay_time,
    screen_name,
    rn_version: buildInfo.version,
    rn_name: showcaseBundleConfig.moduleKey,
  })
}
