import {t} from '@app/runtime/i18n/t'
import type {EffectivePeriod, LocalPeriod, Time} from '../../core/types'
import {padZero} from '../device/ranges'
import {daysText} from './daysText'
import {rising, shiftDays, shiftTime, storedOffset} from './localTime'

/** Default period, which covers all times. */
export const wholeWeek: EffectivePeriod = {
  week: '0,1,2,3,4,5,6',
  timeType: '0',
  beginTime: '00:00',
  endTime: '23:59',
  type: 'add',
}

const readTime = (text: string): Time => {
  const [hour = 0, minute = 0] = text.split(':').map(Number)
  return [hour, minute]
}
export const clockText = (time: Time): string => time.map(padZero).join(':')

/**
 * Converts a stored period to local time. `offset` is in minutes east of UTC. All-day periods and the unchanged default
 * are already stored in local time.
 */
export function readPeriod(period: EffectivePeriod, offset: number = storedOffset()): LocalPeriod {
  const {timeType = '0', week, beginTime, endTime, type} = period
  const by = type === 'add' || timeType === '0' ? 0 : offset
  // Missing fields don't restrict the period.
  const begin = readTime(beginTime || wholeWeek.beginTime)
  return {
    timeType,
    days: rising(shiftDays((week || wholeWeek.week).split(',').map(Number), begin, by)),
    begin: shiftTime(begin, by),
    end: shiftTime(readTime(endTime || wholeWeek.endTime), by),
  }
}

export function writePeriod(
  {timeType, days, begin, end}: LocalPeriod,
  offset: number = storedOffset(),
): EffectivePeriod {
  if (timeType === '0') return {timeType, week: days.join(','), beginTime: '00:00', endTime: '23:59'}
  const moved = shiftDays(days, begin, -offset)
  return {
    timeType,
    week: (offset ? rising(moved) : moved).join(','),
    beginTime: clockText(shiftTime(begin, -offset)),
    endTime: clockText(shiftTime(end, -offset)),
  }
}

/** Whether a period ends on the next day. False if it begins and ends at the same time. */
export const endsNextDay = (begin: Time, end: Time): boolean => begin[0] * 60 + begin[1] > end[0] * 60 + end[1]

/** Formats a period such as "22:00-06:00(+1 day)". */
export const spanText = (begin: Time, end: Time): string =>
  `${clockText(begin)}-${clockText(end)}${endsNextDay(begin, end) ? `(${t('smart_scene_settings_period_1day')})` : ''}`

/** Formats a stored period for a list. */
export function periodText(period: EffectivePeriod): {time: string; days: string} {
  const {timeType, days, begin, end} = readPeriod(period)
  return {
    time: timeType === '0' ? t('smart_scene_settings_period_whole_day') : spanText(begin, end),
    days: daysText(days),
  }
}
