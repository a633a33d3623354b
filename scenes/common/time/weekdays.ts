const weekday = (cron: string, name: string) => ({
  /** Name in cron expressions. */
  cron,
  /** Translation key of the short name, "Mon". */
  shortKey: `smart_scene_settings_period_${name}`,
  /** Translation key of the initial, "M". */
  letterKey: `device_setting_common_${name}`,
})

/** Weekdays by number, where 0 is Sunday. */
export const weekdays = [
  weekday('SUN', 'sunday'),
  weekday('MON', 'monday'),
  weekday('TUE', 'tuesday'),
  weekday('WED', 'wednesday'),
  weekday('THU', 'thursday'),
  weekday('FRI', 'friday'),
  weekday('SAT', 'saturday'),
] as const

/** Names of the weekdays in cron expressions, starting with "SUN". */
export const cronDayNames: readonly string[] = weekdays.map(({cron}) => cron)

/** Selects or deselects a day. The only selected day can't be deselected, and a new one is added at the end. */
export function toggleDay<D>(days: readonly D[], day: D): D[] {
  if (!days.includes(day)) return [...days, day]
  return days.length === 1 ? [...days] : days.filter(one => one !== day)
}
