import {NativeModules} from 'react-native'
import type {PhoneOS} from './phone'

/** In the browser Platform says 'web', so the simulated phone answers. */
export const phoneOS = (): PhoneOS => NativeModules.HostPhone?.system ?? 'ios'
