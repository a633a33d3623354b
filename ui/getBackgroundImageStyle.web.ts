import type {ViewStyle} from 'react-native'

export const getBackgroundImageStyle = (image: string): ViewStyle => ({backgroundImage: image}) as ViewStyle
