import {createDayFormatters} from '@app/runtime/utils/unusedCronTexts'
import dayjs, {type ConfigType} from 'dayjs'

// Helpers that no screen uses yet.

export const {translateDevicesWeek, translateWeek, getWeekFromCron, getDeviceWeekFromCron} = createDayFormatters({
  day: name => `device_manager_${name}`,
  once: 'timing_once',
  everyDay: 'device_manager_everyday',
})

/** Formats a time in the phone's time zone, as in "2026/04/22 9:05:01". A missing time results in an empty string. */
export const formatTime = (value: ConfigType): string => (value ? dayjs(value).format('YYYY/MM/DD H:mm:ss') : '')

const countries: Record<string, string> = {
  855: 'Cambodia',
  84: 'Việt Nam',
  966: 'المملكة العربية السعودية',
  66: 'ราชอาณาจักรไทย',
}

/** Returns a country's native name by its calling code, or an empty string if it isn't listed here. */
export const getAreaLabel = (code: string): string => (Object.hasOwn(countries, code) ? (countries[code] ?? '') : '')

interface Device {
  apId?: string
  productId?: string
  channelId?: string
  deviceId?: string
}

/** Returns how a device is connected, based on the IDs that it has. */
export function deviceType({apId, productId, channelId, deviceId}: Device): string {
  if (apId) return 'device_ap'
  if (productId) return 'device_iot'
  if (channelId) return 'device_channel'
  return deviceId ? 'device_bluetooth' : ''
}
