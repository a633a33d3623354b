import {Dimensions} from 'react-native'
import {applicationInfo} from './applicationInfo'

/** The window's width, or the host's word where the window has none yet. */
export const getScreenWidth = (): number =>
  Dimensions.get('window').width || Number(applicationInfo().screen_width) || 0

export const getScreenHeight = (): number =>
  Dimensions.get('window').height || Number(applicationInfo().screen_height) || 0
