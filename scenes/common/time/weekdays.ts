const weekday = (cron: string, name: string) => ({
  /** In cron texts. */
  cron,
  /** Text of its short name, "Mon". */
  shortKey: `smart_scene_settings_period_${name}`,
  /** Text of its letter, "M". */
  letterKey: `device_setting_common_${name}`,
})

/** The days of the week by number: 0 is Sunday. */
export const weekdays = [
  weekday('SUN', 'sunday'),
  weekday('MON', 'monday'),
  weekday('TUE', 'tuesday'),
  weekday('WED', 'wednesday'),
  weekday('THU', 'thursday'),
  weekday('FRI', 'friday'),
  weekday('SAT', 'saturday'),
] as const

/** Chooses a day or lets go of it. The last one stays, and a new one comes last. */
export function toggleDay<D>(days: readonly D[], day: D): D[] {
  if (!days.includes(day)) return [...days, day]
  return days.length === 1 ? [...days] : days.filter(one => one !== day)
}
