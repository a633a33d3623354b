import {Dimensions} from 'react-native'
import {applicationInfo} from './applicationInfo'

/** Returns the window's width, or the one from the host while the window has none. */
export const getScreenWidth = (): number =>
  Dimensions.get('window').width || Number(applicationInfo().screen_width) || 0

export const getScreenHeight = (): number =>
  Dimensions.get('window').height || Number(applicationInfo().screen_height) || 0
