import dayjs, {type ConfigType} from 'dayjs'

/** A moment on the phone's clock, as "2026/04/22 9:05:01"; nothing for none. */
export const formatTime = (value: ConfigType): string => (value ? dayjs(value).format('YYYY/MM/DD H:mm:ss') : '')
