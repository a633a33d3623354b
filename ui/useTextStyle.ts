import {use} from 'react'
import {unstable_TextAncestorContext as InText, type StyleProp, type TextStyle} from 'react-native'
import {getClippingFix} from './getClippingFix'

const start: TextStyle = {textAlign: 'left'}

/**
 * Aligns text to the start of the line, even in RTL layouts, where React Native mirrors an explicit `left`. Nested text
 * stays unchanged, so that it inherits alignment and font weight.
 */
export const useTextStyle = (style: StyleProp<TextStyle>): StyleProp<TextStyle> =>
  use(InText) ? style : [start, style, getClippingFix(style)]
