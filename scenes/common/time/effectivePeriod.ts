import {t} from '@app/runtime/i18n/t'
import type {EffectivePeriod, LocalPeriod, Time} from '../../core/types'
import {padZero} from '../device/ranges'
import {daysText} from './daysText'
import {rising, shiftDays, shiftTime, storedOffset} from './localTime'

/** Until the user sets a period: always. */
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

/** A stored period in local time. `offset`: minutes east of UTC. A whole day and the untouched default hold local days. */
export function readPeriod(period: EffectivePeriod, offset: number = storedOffset()): LocalPeriod {
  const {timeType = '0', week, beginTime, endTime, type} = period
  const by = type === 'add' || timeType === '0' ? 0 : offset
  // What a record leaves out limits nothing.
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

/** Whether a span ends on the day after. One that begins and ends at the same time doesn't. */
export const endsNextDay = (begin: Time, end: Time): boolean => begin[0] * 60 + begin[1] > end[0] * 60 + end[1]

/** "22:00-06:00(+1 day)" */
export const spanText = (begin: Time, end: Time): string =>
  `${clockText(begin)}-${clockText(end)}${endsNextDay(begin, end) ? `(${t('smart_scene_settings_period_1day')})` : ''}`

/** What a list says of a stored period. */
export function periodText(period: EffectivePeriod): {time: string; days: string} {
  const {timeType, days, begin, end} = readPeriod(period)
  return {
    time: timeType === '0' ? t('smart_scene_settings_period_whole_day') : spanText(begin, end),
    days: daysText(days),
  }
}
