import {NativeModules} from 'react-native'
import type {PhoneOS} from './phone'

/** Returns the system of the simulated phone, as `Platform` says 'web' in a browser. */
export const phoneOS = (): PhoneOS => NativeModules.HostPhone?.system ?? 'ios'

/** Returns the newest API level on a simulated Android phone. */
export const androidVersion = (): number => (phoneOS() === 'android' ? 36 : 0)
