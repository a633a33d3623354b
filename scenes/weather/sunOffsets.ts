import {t} from '@app/runtime/i18n/t'

export const SunEvent = {Sunrise: 8, Sunset: 9} as const
export type SunEvent = (typeof SunEvent)[keyof typeof SunEvent]

const names = {[SunEvent.Sunrise]: 'sunrise', [SunEvent.Sunset]: 'sunset'} as const

export const formatSunEvent = (event: SunEvent): string =>
  t(`smart_scene_add_conditions_weather_change_${names[event]}`)

const MINUTE = 60
const HOUR = 60 * MINUTE

/** Selectable offsets from sunrise or sunset, in seconds. */
export const sunOffsets: readonly number[] = [
  ...[-4, -3, -2, -1].map(hours => hours * HOUR),
  ...[-45, -30, -15, 0, 15, 30, 45].map(minutes => minutes * MINUTE),
  ...[1, 2, 3, 4].map(hours => hours * HOUR),
]

/**
 * Formats an offset, such as "4 hours before" or "at sunrise". Returns an empty string if the offset can't be selected.
 */
export function formatSunOffset(event: SunEvent, offset: number | undefined): string {
  if (offset === undefined || !sunOffsets.includes(offset)) return ''
  if (offset === 0) return t(`smart_scene_add_conditions_at_${names[event]}`)
  const distance = Math.abs(offset)
  const isInHours = distance >= HOUR
  const count = distance / (isInHours ? HOUR : MINUTE)
  const keys = offset > 0 ? keysAfter : keysBefore
  const text = t(isInHours ? keys.hours : keys.minutes, {param0: count})
  return resolvePlural(text, count)
}

const keysBefore = {
  hours: 'smart_scene_add_conditions_before_hour',
  minutes: 'smart_scene_add_conditions_before_minute',
}
const keysAfter = {
  hours: 'smart_scene_add_conditions_after_shour',
  minutes: 'smart_scene_add_conditions_after_minute',
}

/**
 * Resolves a plural ending that the translation puts in parentheses: "hour(s) before" becomes "hour before" for a count
 * of 1, else "hours before".
 */
const resolvePlural = (text: string, count: number): string =>
  count === 1 ? text.replace(/\(.*?\)/g, '') : text.replace('(', '').replace(')', '')
