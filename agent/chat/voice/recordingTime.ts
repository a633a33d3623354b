import {RECORD_LIMIT, type Way} from './voiceReducer'

/** The time of a recording as the voice bar writes it: "00:07" for a held one, "0:07" for the others. */
export function recordingTime(seconds: number, way: Way): string {
  if (way !== 'hold') return `0:${String(seconds).padStart(2, '0')}`
  return seconds < RECORD_LIMIT ? `00:${String(seconds).padStart(2, '0')}` : '01:00'
}
