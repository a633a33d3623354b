import type {Time} from '../../core/types'
import {getUtcOffset, shiftDays, shiftTime, sortDays} from './localTime'

// Helpers that no screen uses yet.

export const localTimeToUtcTime = (time: Time): Time => shiftTime(time, -getUtcOffset())
export const utcTimeToLocalTime = (time: Time): Time => shiftTime(time, getUtcOffset())
export const localWeekToUtcWeek = (days: readonly number[], time: Time): number[] =>
  sortDays(shiftDays(days, time, -getUtcOffset()))
export const utcTimeWeekToLocalTimeWeek = (days: readonly number[], time: Time): number[] =>
  sortDays(shiftDays(days, time, getUtcOffset()))
