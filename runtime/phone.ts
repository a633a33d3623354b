import {Platform} from 'react-native'

export type PhoneOS = 'ios' | 'android'

/** The system of the phone. Only this file reads Platform; the simulated phone answers through phone.web.ts. */
export const phoneOS = (): PhoneOS => Platform.OS as PhoneOS
