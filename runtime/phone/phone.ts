import {Platform} from 'react-native'

export type PhoneOS = 'ios' | 'android'

/** The system of the phone. Only this file reads Platform; the simulated phone answers through phone.web.ts. */
export const phoneOS = (): PhoneOS => Platform.OS as PhoneOS

/** Android's API level; 0 on other systems. */
export const androidVersion = (): number => (Platform.OS === 'android' ? Number(Platform.Version) : 0)
