import {reportError} from '@app/runtime/errors/reportError'
import {text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {useNewest} from '@app/runtime/screen/useNewest'
import {useEffect, useState} from 'react'
import {getDevicesPwd} from '../../core/bridge'
import type {DeviceRef} from '../../core/types'

/**
 * Fetches the key for the snapshots in a camera's reports from the host. Empty until the host responds. Pass the
 * reports that have snapshots as `reports`: new ones trigger another request, because an earlier response may have been
 * lost.
 */
export function useCloudKey({deviceId, productId}: DeviceRef, encryptSecret: string, reports: unknown) {
  const [cloudKey, setCloudKey] = useState('')
  const begin = useNewest()
  useEffect(() => {
    if (!reports) return
    const isNewest = begin()
    getDevicesPwd([{deviceId, encryptSecret, productId}]).then(answer => {
      const key = text(recordOf(recordOf(answer)?.[deviceId])?.cloudKey)
      if (key && isNewest()) setCloudKey(key)
    }, reportError)
  }, [deviceId, productId, encryptSecret, reports, begin])
  return cloudKey
}
