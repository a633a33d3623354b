import {Dimensions} from 'react-native'
import {getCachedApplicationInfo} from './applicationInfo'

/** Returns the window's width, or the width reported by the host if the window has none yet. */
export const getScreenWidth = (): number =>
  Dimensions.get('window').width || Number(getCachedApplicationInfo().screen_width) || 0

export const getScreenHeight = (): number =>
  Dimensions.get('window').height || Number(getCachedApplicationInfo().screen_height) || 0
