import type {ViewStyle} from 'react-native'

export const backgroundImage = (image: string): ViewStyle => ({experimental_backgroundImage: image})
