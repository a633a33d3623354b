import {parseHostPayload, useHostEvent} from '@app/runtime/bridge/hostEvents'
import {useState} from 'react'

/** Returns the phone's volume, 0 when muted. Undefined until the user changes it. */
export function useVolume(): number | undefined {
  const [volume, setVolume] = useState<number>()
  useHostEvent('NATIVE_NOTICE', payload => {
    const {action, userInfo} = parseHostPayload(payload)
    if (action === 'volumeChange') setVolume(Number(parseHostPayload(userInfo).currentVolume))
  })
  return volume
}
