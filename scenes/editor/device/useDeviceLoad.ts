import {text} from '@app/runtime/read/fields'
import {type Load, useLoad} from '@app/runtime/screen/useLoad'
import {useState} from 'react'

export interface DeviceLoad<T> extends Load<T> {
  /** Reason that the server gave, such as a deleted device, where a retry wouldn't help. */
  errorMsg?: string | undefined
}

/** Loads the triggers, states or actions that one device offers. */
export function useDeviceLoad<T>(load: () => Promise<T>): DeviceLoad<T> {
  const [errorMsg, setErrorMsg] = useState<string>()
  const state = useLoad({load, onFailed: failure => setErrorMsg(text(Object(failure).errDesc) || undefined)})
  return {...state, errorMsg}
}
