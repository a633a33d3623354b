import {prefixZero} from '@app/runtime/utils/dates'

/** Formats seconds as "mm:ss". An hour is "60:00". */
export function formatPlaybackTime(seconds: number): string {
  const whole = Math.floor(Math.max(0, seconds || 0))
  return `${String(Math.floor(whole / 60)).padStart(2, '0')}:${prefixZero(whole % 60)}`
}
