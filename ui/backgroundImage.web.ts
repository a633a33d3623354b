import type {ViewStyle} from 'react-native'

export const backgroundImage = (image: string): ViewStyle => ({backgroundImage: image}) as ViewStyle
