import {isMainland} from '@app/runtime/edition/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {getApplicationInfo} from '@app/runtime/phone/applicationInfo'
import {useReturn} from '@app/runtime/screen/useReturn'
import {useState} from 'react'
import {getTimeZoneName, getUtcOffset} from './localTime'

const getTimeZoneKey = () => `${getTimeZoneName()} ${getUtcOffset()}`

/**
 * Returns the phone's time zone and updates it each time the user returns to the screen. Use it as the `key` of
 * components that show times, so that they update after the user has traveled.
 */
export function useTimeZone(): string {
  const [zone, setZone] = useState(getTimeZoneKey)
  useReturn(async () => {
    await getApplicationInfo(isMainland()).catch(reportError)
    setZone(getTimeZoneKey())
  })
  return zone
}
