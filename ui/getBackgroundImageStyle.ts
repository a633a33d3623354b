import type {ViewStyle} from 'react-native'

export const getBackgroundImageStyle = (image: string): ViewStyle => ({experimental_backgroundImage: image})
