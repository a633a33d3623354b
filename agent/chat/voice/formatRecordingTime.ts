import {MAX_RECORDING_SECONDS, type RecordingMode} from './voiceState'

/** Formats the time of a recording for the voice bar: "00:07" while the button is held, "0:07" otherwise. */
export function formatRecordingTime(seconds: number, mode: RecordingMode): string {
  if (mode !== 'hold') return `0:${String(seconds).padStart(2, '0')}`
  return seconds < MAX_RECORDING_SECONDS ? `00:${String(seconds).padStart(2, '0')}` : '01:00'
}
