import {reportError} from '@app/runtime/errors/reportError'
import {parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {useRaceGuard} from '@app/runtime/screen/useRaceGuard'
import {useEffect, useState} from 'react'
import {getDevicesPwd} from '../../core/bridge'
import type {DeviceRef} from '../../core/types'

interface CloudKeyQuery {
  device: DeviceRef
  /** The camera's secret, from the response with the reports. */
  encryptSecret: string
  /** Whether any report has a snapshot to decrypt. */
  isNeeded: boolean
  /** Response with the reports. Each new one triggers another request, because an earlier one may have been lost. */
  reports: unknown
}

/** Fetches the host's key for the snapshots in a camera's reports. Empty until the host responds. */
export function useCloudKey({device, encryptSecret, isNeeded, reports}: CloudKeyQuery): string {
  const {deviceId, productId} = device
  const [cloudKey, setCloudKey] = useState('')
  const startRequest = useRaceGuard()
  // biome-ignore lint/correctness/useExhaustiveDependencies: new reports trigger another request
  useEffect(() => {
    if (!isNeeded) return
    const isNewest = startRequest()
    getDevicesPwd([{deviceId, encryptSecret, productId}]).then(response => {
      const keysByDevice = toRecord(response)
      const deviceKeys = toRecord(keysByDevice?.[deviceId])
      const newKey = parseString(deviceKeys?.cloudKey)
      if (newKey && isNewest()) setCloudKey(newKey)
    }, reportError)
  }, [deviceId, productId, encryptSecret, isNeeded, reports, startRequest])
  return cloudKey
}
