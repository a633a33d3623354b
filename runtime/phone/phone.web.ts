import {NativeModules} from 'react-native'
import type {PhoneOS} from './phone'

/** Returns the system of the simulated phone, as `Platform` says 'web' in a browser. */
export const getPhoneOS = (): PhoneOS => NativeModules.HostPhone?.system ?? 'ios'

/** Returns the newest API level on a simulated Android phone. */
export const getAndroidApiLevel = (): number => (getPhoneOS() === 'android' ? 36 : 0)
