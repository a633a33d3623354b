import {NativeModules} from 'react-native'
import type {PhoneOS} from './phone'

/** In the browser Platform says 'web', so the simulated phone answers. */
export const phoneOS = (): PhoneOS => NativeModules.HostPhone?.system ?? 'ios'

/** The newest, on a simulated Android phone. */
export const androidVersion = (): number => (phoneOS() === 'android' ? 36 : 0)
