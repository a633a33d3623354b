import {isMainland} from '@app/runtime/edition/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {getApplicationInfo} from '@app/runtime/phone/applicationInfo'
import {useReturn} from '@app/runtime/screen/useReturn'
import {useState} from 'react'
import {minutesEast, timeZoneName} from './localTime'

const here = () => `${timeZoneName()} ${minutesEast()}`

/**
 * Where the phone is, asked for anew whenever the user comes back: it may have travelled. A `key` for what shows times, so that
 * it reads them again.
 */
export function useTimeZone(): string {
  const [zone, setZone] = useState(here)
  useReturn(async () => {
    await getApplicationInfo(isMainland()).catch(reportError)
    setZone(here())
  })
  return zone
}
