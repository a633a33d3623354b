/** Values of `timeType` in a `Schedule`. */
export const ScheduleType = {Once: 0, Weekly: 1} as const
