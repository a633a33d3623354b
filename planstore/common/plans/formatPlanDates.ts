import {getRangeDash} from '@app/runtime/i18n/getRangeDash'

/** Formats the first and last day of a plan, such as "2027/01/02 - 2027/02/01". */
export const formatPlanDates = (startTime: string | number, endTime: string | number): string =>
  `${startTime} ${getRangeDash()} ${endTime}`
