import {useSyncExternalStore} from 'react'
import type {PhoneState} from '../host/types'
import {phone} from './workbench'

/** One part of the phone's state, as it changes. */
export const usePhone = <K extends keyof PhoneState>(part: K): PhoneState[K] =>
  useSyncExternalStore(phone.subscribe, () => phone.state[part])
