import {reportError} from '@app/runtime/errors/reportError'
import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {useRaceGuard} from '@app/runtime/screen/useRaceGuard'
import {useEffect, useState} from 'react'
import {getDevicesPwd} from '../../core/bridge'
import type {DeviceRef} from '../../core/types'

/**
 * Fetches the host's key for the snapshots in a camera's reports. Empty until the host responds. New `reports` trigger
 * another request, because an earlier response may have been lost.
 */
export function useCloudKey({deviceId, productId}: DeviceRef, encryptSecret: string, reports: unknown) {
  const [cloudKey, setCloudKey] = useState('')
  const startRequest = useRaceGuard()
  useEffect(() => {
    if (!reports) return
    const isNewest = startRequest()
    getDevicesPwd([{deviceId, encryptSecret, productId}]).then(answer => {
      const key = parseString(toRecord(toRecord(answer)?.[deviceId])?.cloudKey)
      if (key && isNewest()) setCloudKey(key)
    }, reportError)
  }, [deviceId, productId, encryptSecret, reports, startRequest])
  return cloudKey
}
