import {t} from '@app/runtime/i18n/t'
import {checkIsNotCurrentYear, isToday, isYesterday} from '@app/runtime/utils/dates'
import dayjs from 'dayjs'

const MIN_PAUSE_MS = 180_000

/** Whether there was a long enough pause before a message to show its time. */
export const hasTimeHeader = (at: number, previousAt = 0): boolean => at - previousAt >= MIN_PAUSE_MS

export const shouldShowYear = (at: number): boolean => checkIsNotCurrentYear(at) && !isYesterday(at)

/** Formats the time of a message. `fullDate` is the date as formatted by the host, used only for other years. */
export function formatTimeHeader(at: number, fullDate?: string): string {
  const time = dayjs(at)
  const clock = time.format('HH:mm')
  if (isToday(at)) return clock
  if (isYesterday(at)) return `${t('common_yesterday')} ${clock}`
  if (!shouldShowYear(at)) return time.format('MM-DD HH:mm')
  return `${fullDate || time.format('YYYY-MM-DD')} ${clock}`
}
