import {t} from '@app/runtime/i18n/t'
import {isDefined} from '@app/runtime/utils/valueChecks'
import {weekdays} from './weekdays'

/** Returns "Everyday" or a list such as "Mon,Wed". Day 0 is Sunday. */
export function formatDays(days: readonly number[]): string {
  if (days.length === 7) return t('sweeper_clean_repeat_every_day')
  const knownDays = days.map(day => weekdays[day]).filter(isDefined)
  return knownDays.map(({shortKey}) => t(shortKey)).join(',')
}
