import {BackHandler} from 'react-native'

/** Android's back key. The newest listener is asked first, and the first that answers true ends the matter. */
export const onHardwareBack = (listener: () => boolean): {remove(): void} =>
  BackHandler.addEventListener('hardwareBackPress', listener)
