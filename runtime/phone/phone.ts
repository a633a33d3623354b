import {Platform} from 'react-native'

export type PhoneOS = 'ios' | 'android'

/** Returns the phone's operating system. Use this instead of `Platform.OS`, which is 'web' on the simulated phone. */
export const getPhoneOS = (): PhoneOS => Platform.OS as PhoneOS

/** Returns Android's API level, or 0 on other systems. */
export const getAndroidApiLevel = (): number => (Platform.OS === 'android' ? Number(Platform.Version) : 0)
