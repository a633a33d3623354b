import {RECORD_LIMIT, type Way} from './voiceReducer'

/** Formats the time of a recording for the voice bar: "00:07" while the button is held, "0:07" otherwise. */
export function recordingTime(seconds: number, way: Way): string {
  if (way !== 'hold') return `0:${String(seconds).padStart(2, '0')}`
  return seconds < RECORD_LIMIT ? `00:${String(seconds).padStart(2, '0')}` : '01:00'
}
