import {getRangeDash} from '@app/runtime/i18n/getRangeDash'
import {t} from '@app/runtime/i18n/t'
import type {EffectivePeriod, LocalPeriod, Time} from '../../core/types'
import {padZero} from '../device/ranges'
import {formatDays} from './formatDays'
import {getStoredTimeOffset, shiftDays, shiftTime, sortDays} from './localTime'
import {PeriodType} from './periodType'

/** Default period, which covers all times. */
export const wholeWeek: EffectivePeriod = {
  week: '0,1,2,3,4,5,6',
  timeType: PeriodType.WholeDay,
  beginTime: '00:00',
  endTime: '23:59',
  type: 'add',
}

const parseTime = (text: string): Time => {
  const [hour = 0, minute = 0] = text.split(':').map(Number)
  return [hour, minute]
}
export const formatClock = (time: Time): string => time.map(padZero).join(':')

/** Converts a stored period to local time. All-day periods and the unchanged default are already in local time. */
export function toLocalPeriod(period: EffectivePeriod): LocalPeriod {
  const {timeType = PeriodType.WholeDay, type} = period
  const isUnchangedDefault = type === 'add'
  const isInLocalTime = isUnchangedDefault || timeType === PeriodType.WholeDay
  const shift = isInLocalTime ? 0 : getStoredTimeOffset()
  // Missing fields don't restrict the period.
  const days = (period.week || wholeWeek.week).split(',').map(Number)
  const begin = parseTime(period.beginTime || wholeWeek.beginTime)
  const end = parseTime(period.endTime || wholeWeek.endTime)
  return {
    timeType,
    days: sortDays(shiftDays(days, begin, shift)),
    begin: shiftTime(begin, shift),
    end: shiftTime(end, shift),
  }
}

export function toStoredPeriod({timeType, days, begin, end}: LocalPeriod): EffectivePeriod {
  if (timeType === PeriodType.WholeDay) return {timeType, week: days.join(','), beginTime: '00:00', endTime: '23:59'}
  const offset = getStoredTimeOffset()
  const shiftedDays = shiftDays(days, begin, -offset)
  // Shifting may turn Saturday into Sunday, so sort shifted days. Others stay in the order of selection.
  const storedDays = offset === 0 ? shiftedDays : sortDays(shiftedDays)
  return {
    timeType,
    week: storedDays.join(','),
    beginTime: formatClock(shiftTime(begin, -offset)),
    endTime: formatClock(shiftTime(end, -offset)),
  }
}

/** Whether a period ends on the next day. False if it begins and ends at the same time. */
export const endsNextDay = (begin: Time, end: Time): boolean => begin[0] * 60 + begin[1] > end[0] * 60 + end[1]

/** Formats a period such as "22:00-06:00(+1 day)". */
export function formatTimeRange(begin: Time, end: Time): string {
  const range = `${formatClock(begin)}${getRangeDash()}${formatClock(end)}`
  return endsNextDay(begin, end) ? `${range}(${t('smart_scene_settings_period_1day')})` : range
}

/** Formats a stored period for a list. */
export function formatPeriod(period: EffectivePeriod): {time: string; days: string} {
  const {timeType, days, begin, end} = toLocalPeriod(period)
  return {
    time: timeType === PeriodType.WholeDay ? t('smart_scene_settings_period_whole_day') : formatTimeRange(begin, end),
    days: formatDays(days),
  }
}
