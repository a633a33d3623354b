import {Text} from '@app/kits/agent/agentKit'
import {useTheme} from '@app/kits/agent/theme'
import {Text as PlainText, type StyleProp, type TextStyle} from 'react-native'
import {getGradientSegments} from './getGradientSegments'

export interface GradientTextProps {
  text: string
  size: number
  /** Colors of the gradient, in reading order. */
  colors: readonly string[]
  style?: StyleProp<TextStyle>
}

export function GradientText({text, colors, ...rest}: GradientTextProps) {
  const {isRTL} = useTheme()
  return (
    <Text {...rest}>
      {getGradientSegments(text, colors, isRTL).map((piece, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: pieces are only identified by their position
        <PlainText key={at} allowFontScaling={false} style={{color: piece.color}}>
          {piece.text}
        </PlainText>
      ))}
    </Text>
  )
}
