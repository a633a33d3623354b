import {getThrownFields} from '@app/runtime/errors/getThrownFields'
import {parseString} from '@app/runtime/parse/fields'
import {type Load, useLoad} from '@app/runtime/screen/useLoad'
import {useState} from 'react'

export interface DeviceOptionsLoad<T> extends Load<T> {
  /** Message for the server's error code, such as for a deleted device. Replaces the general network error message. */
  errorMsg?: string | undefined
}

/** Loads the triggers, states or actions that one device offers. */
export function useDeviceOptions<T>(load: () => Promise<T>): DeviceOptionsLoad<T> {
  const [errorMsg, setErrorMsg] = useState<string>()
  const state = useLoad({
    load,
    delaysFailure: true,
    onFailed(failure) {
      const {errDesc} = getThrownFields<{errDesc: unknown}>(failure)
      setErrorMsg(parseString(errDesc) || undefined)
    },
  })
  return {...state, errorMsg}
}
