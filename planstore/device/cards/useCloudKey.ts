import {reportError} from '@app/runtime/errors/reportError'
import {text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import {useNewest} from '@app/runtime/screen/useNewest'
import {useEffect, useState} from 'react'
import {getDevicesPwd} from '../../core/bridge'
import type {DeviceRef} from '../../core/types'

/** The key to a camera's snapshots, once the host has told it. `isNeeded`: there are any. */
export function useCloudKey({deviceId, productId}: DeviceRef, encryptSecret: string, isNeeded: boolean) {
  const [cloudKey, setCloudKey] = useState('')
  const begin = useNewest()
  useEffect(() => {
    if (!isNeeded) return
    const isNewest = begin()
    getDevicesPwd([{deviceId, encryptSecret, productId}]).then(answer => {
      const key = text(recordOf(recordOf(answer)?.[deviceId])?.cloudKey)
      if (key && isNewest()) setCloudKey(key)
    }, reportError)
  }, [deviceId, productId, encryptSecret, isNeeded, begin])
  return cloudKey
}
