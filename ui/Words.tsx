import {type ReactNode, useState} from 'react'
import {type StyleProp, StyleSheet, type TextStyle} from 'react-native'
import {AppText} from './AppText'

/** `byLineCount` centers a text that takes one line, judging by its `lineHeight`, and aligns others to the start. */
export type Align = 'center' | 'left' | 'byLineCount'

interface WordsProps {
  /** Text, or an element that is rendered as it is. */
  text: ReactNode
  role?: 'heading'
  color: string
  align?: Align | undefined
  style: StyleProp<TextStyle>
}

/** Title or content of a dialog. */
export function Words({text, role, color, align = 'center', style}: WordsProps) {
  const [hasLines, setHasLines] = useState(false)
  if ((typeof text !== 'string' && typeof text !== 'number') || text === '') return text
  const lineHeight = Number(StyleSheet.flatten(style).lineHeight)
  return (
    <AppText
      role={role}
      color={color}
      onLayout={
        align === 'byLineCount'
          ? ({nativeEvent}) => setHasLines(nativeEvent.layout.height > 1.5 * lineHeight)
          : undefined
      }
      style={[style, (align === 'center' || (align === 'byLineCount' && !hasLines)) && styles.centred]}
    >
      {text}
    </AppText>
  )
}

const styles = StyleSheet.create({centred: {textAlign: 'center'}})
