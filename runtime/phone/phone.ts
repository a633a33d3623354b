import {Platform} from 'react-native'

export type PhoneOS = 'ios' | 'android'

/**
 * Returns the phone's operating system. Only this file reads `Platform`; on the simulated phone, phone.web.ts replaces
 * it.
 */
export const phoneOS = (): PhoneOS => Platform.OS as PhoneOS

/** Android's API level; 0 on other systems. */
export const androidVersion = (): number => (Platform.OS === 'android' ? Number(Platform.Version) : 0)
