/** Values of `timeType` in an effective period. */
export const PeriodType = {WholeDay: '0', Custom: '3'} as const
