import {BackHandler} from 'react-native'

/** Listens to Android's back button. Listeners are called from newest to oldest until one returns true. */
export const onHardwareBack = (listener: () => boolean): {remove(): void} =>
  BackHandler.addEventListener('hardwareBackPress', listener)
