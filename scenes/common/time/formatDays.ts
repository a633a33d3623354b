import {t} from '@app/runtime/i18n/t'
import {weekdays} from './weekdays'

/** Returns "Everyday" or a list such as "Mon,Wed". Day 0 is Sunday. */
export const formatDays = (days: readonly number[]): string =>
  days.length === 7
    ? t('sweeper_clean_repeat_every_day')
    : days.flatMap(day => (weekdays[day] ? t(weekdays[day].shortKey) : [])).join(',')
