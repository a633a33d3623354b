import type {StyleProp, TextStyle} from 'react-native'

const start = {textAlign: 'start'} as unknown as TextStyle

/**
 * Aligns text to the start of the layout. By default, browsers follow the direction of the text itself, so English text
 * in an Arabic layout would be on the left.
 */
export const useTextStyle = (style: StyleProp<TextStyle>): StyleProp<TextStyle> => [start, style]
