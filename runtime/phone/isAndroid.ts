import {getPhoneOS} from './phone'

export const isAndroid = () => getPhoneOS() === 'android'
export const isIos = () => getPhoneOS() === 'ios'
export const ifAndroid = <T>(android: T, other: T): T => (isAndroid() ? android : other)
