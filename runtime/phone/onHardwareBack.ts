import {BackHandler} from 'react-native'

/**
 * Listens to Android's back button. The newest listener is called first, and the first one that returns true stops the
 * event.
 */
export const onHardwareBack = (listener: () => boolean): {remove(): void} =>
  BackHandler.addEventListener('hardwareBackPress', listener)
