import {phoneOS} from './phone'

export const isAndroid = () => phoneOS() === 'android'
export const isIos = () => phoneOS() === 'ios'
export const ifAndroid = <T>(android: T, other: T): T => (isAndroid() ? android : other)
