import dayjs, {type ConfigType} from 'dayjs'

/** Formats a time in the phone's time zone, as in "2026/04/22 9:05:01". A missing time results in an empty string. */
export const formatTime = (value: ConfigType): string => (value ? dayjs(value).format('YYYY/MM/DD H:mm:ss') : '')
