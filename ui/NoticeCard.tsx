import {type ReactNode, useState} from 'react'
import {type DimensionValue, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import {AppText} from './AppText'
import type {TouchableComponent} from './createTouchable'
import {DirectedView} from './DirectedView'
import {type ButtonLook, SheetButton} from './SheetButton'

export interface NoticeButton {
  label: ReactNode
  onPress(): void
  look: ButtonLook
  width?: DimensionValue | undefined
  elementId?: string | undefined
}

export interface NoticeCardProps {
  /** A text, or an element that is drawn unchanged; so is the content. */
  title?: ReactNode
  content?: ReactNode
  textColor: string
  /** `byLineCount`: centred while it takes one line, else aligned to the start. */
  align?: 'center' | 'left' | 'byLineCount' | undefined
  /** In a row from start to end, in a column from top to bottom. */
  buttons: readonly NoticeButton[]
  direction?: 'row' | 'column' | undefined
  rtl?: boolean | undefined
  touchable?: TouchableComponent | undefined
  titleStyle?: StyleProp<TextStyle>
  contentStyle?: StyleProp<TextStyle>
  buttonsStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  /** Drawn between the content and the buttons. */
  children?: ReactNode
}

const CONTENT_LINE = 23

/** What a question or message dialog holds: title, content and its buttons. */
export function NoticeCard({
  title,
  content,
  textColor,
  align = 'center',
  buttons,
  direction = 'row',
  rtl,
  touchable,
  titleStyle,
  contentStyle,
  buttonsStyle,
  style,
  children,
}: NoticeCardProps) {
  const [lines, setLines] = useState(1)
  const centred = align === 'center' || (align === 'byLineCount' && lines < 2)
  const isText = (part: ReactNode) => typeof part === 'string' || typeof part === 'number'
  return (
    <DirectedView rtl={rtl} style={style}>
      {isText(title) && title !== '' ? (
        <AppText role="heading" color={textColor} style={[styles.title, titleStyle]}>
          {title}
        </AppText>
      ) : (
        title
      )}
      {isText(content) && content !== '' ? (
        <AppText
          color={textColor}
          onLayout={({nativeEvent}) => setLines(Math.round(nativeEvent.layout.height / CONTENT_LINE))}
          style={[styles.content, centred && styles.centred, contentStyle]}
        >
          {content}
        </AppText>
      ) : (
        content
      )}
      {children}
      {buttons.length > 0 && (
        <View
          style={[
            direction === 'row' ? styles.row : styles.column,
            direction === 'row' && buttons.length === 1 && styles.single,
            buttonsStyle,
          ]}
        >
          {buttons.map((button, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a button is its place
            <SheetButton key={index} {...button} touchable={touchable} />
          ))}
        </View>
      )}
    </DirectedView>
  )
}

const styles = StyleSheet.create({
  title: {marginTop: 25, marginBottom: 19, fontSize: 20, fontWeight: 'bold', textAlign: 'center'},
  content: {marginBottom: 19, fontSize: 16, lineHeight: CONTENT_LINE},
  centred: {textAlign: 'center'},
  row: {flexDirection: 'row', justifyContent: 'space-between', gap: 15},
  single: {justifyContent: 'center'},
  column: {alignItems: 'center', gap: 15},
})
