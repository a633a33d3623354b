import {reportError} from '@app/runtime/errors/reportError'
import {text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {useNewest} from '@app/runtime/screen/useNewest'
import {useEffect, useState} from 'react'
import {getDevicesPwd} from '../../core/bridge'
import type {DeviceRef} from '../../core/types'

/**
 * The key to the snapshots of a camera's reports, once the host has told it. `reports`: those with any. New ones ask for it
 * again, as an answer may have got lost.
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
