import {text} from '@app/runtime/read/fields'
import {type Load, useLoad} from '@app/runtime/screen/useLoad'
import {useState} from 'react'

export interface DeviceLoad<T> extends Load<T> {
  /** Why the server refused: a device may be gone, which no other try changes. */
  errorMsg?: string | undefined
}

/** Reads what there is to choose from on one device. */
export function useDeviceLoad<T>(load: () => Promise<T>): DeviceLoad<T> {
  const [errorMsg, setErrorMsg] = useState<string>()
  const state = useLoad({load, onFailed: failure => setErrorMsg(text(Object(failure).errDesc) || undefined)})
  return {...state, errorMsg}
}
