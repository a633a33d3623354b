import {type ReactNode, useState} from 'react'
import {
  type DimensionValue,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import type {TouchableComponent} from './createTouchable'
import {type ButtonLook, SheetButton} from './SheetButton'
import {type Align, Words} from './Words'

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
  /** Of the content. */
  align?: Align | undefined
  titleAlign?: Align | undefined
  /** In a row from start to end. */
  buttons: readonly NoticeButton[]
  /** A label wider than this puts the buttons one above the other, as wide as the card and the last on top. */
  widestLabel?: number | undefined
  touchable?: TouchableComponent | undefined
  titleStyle?: StyleProp<TextStyle>
  contentStyle?: StyleProp<TextStyle>
  /** Of a box in which the content scrolls when the card can't grow further. */
  scrollStyle?: StyleProp<ViewStyle>
  buttonsStyle?: StyleProp<ViewStyle>
  /** Drawn between the content and the buttons. */
  children?: ReactNode
}

/** What a question or message dialog holds: title, content and its buttons. */
export function NoticeCard({
  title,
  content,
  textColor,
  align = 'center',
  titleAlign = 'center',
  buttons,
  widestLabel = Number.POSITIVE_INFINITY,
  touchable,
  titleStyle,
  contentStyle,
  scrollStyle,
  buttonsStyle,
  children,
}: NoticeCardProps) {
  const [isStacked, setStacked] = useState(false)
  const body = <Words text={content} color={textColor} align={align} style={[styles.content, contentStyle]} />
  return (
    <View style={styles.card}>
      <Words text={title} role="heading" color={textColor} align={titleAlign} style={[styles.title, titleStyle]} />
      {scrollStyle && content ? (
        <ScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          style={styles.scroll}
          contentContainerStyle={scrollStyle}
        >
          {body}
        </ScrollView>
      ) : (
        body
      )}
      {children}
      {buttons.length > 0 && (
        <View style={[isStacked ? styles.stacked : styles.row, buttons.length === 1 && styles.single, buttonsStyle]}>
          {buttons.map((button, index) => (
            <SheetButton
              // biome-ignore lint/suspicious/noArrayIndexKey: a button is its place
              key={index}
              {...button}
              width={isStacked ? '100%' : button.width}
              touchable={touchable}
              onLabelLayout={({nativeEvent}) => nativeEvent.layout.width > widestLabel && setStacked(true)}
            />
          ))}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {flexShrink: 1},
  title: {marginTop: 25, marginBottom: 19, fontSize: 20, fontWeight: 'bold'},
  content: {marginBottom: 19, fontSize: 16, lineHeight: 23},
  scroll: {flexGrow: 0, flexShrink: 1},
  row: {flexDirection: 'row', justifyContent: 'space-between', gap: 15},
  single: {justifyContent: 'center'},
  stacked: {flexDirection: 'column-reverse', alignItems: 'center', gap: 15},
})
