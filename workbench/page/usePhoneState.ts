import {useSyncExternalStore} from 'react'
import type {PhoneState} from '../host/types'
import {phone} from './workbench'

/** Returns one part of the phone's state, and rerenders when that part changes. */
export const usePhoneState = <K extends keyof PhoneState>(part: K): PhoneState[K] =>
  useSyncExternalStore(phone.subscribe, () => phone.state[part])
