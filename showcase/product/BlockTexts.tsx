import {Text} from '@app/kits/showcase/Text'
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import type {DetailBlock} from '../core/types'

export interface BlockTextsProps {
  data: DetailBlock
  isCentered: boolean
  color: string
  contentColor: string
  /** Style of the title and the subtitle. */
  titleStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
}

/** Title, subtitle and content of a block. Empty ones are left out. */
export function BlockTexts({data, isCentered, color, contentColor, titleStyle, style}: BlockTextsProps) {
  const {mainTitle, subTitle, content} = data
  const alignment = isCentered && styles.centered
  return (
    <View style={[styles.texts, style]}>
      {mainTitle !== '' && (
        <Text role="heading" size={25} color={color} style={[styles.title, alignment, titleStyle]}>
          {mainTitle}
        </Text>
      )}
      {subTitle !== '' && (
        <Text size={20} color={color} style={[styles.subtitle, alignment, titleStyle]}>
          {subTitle}
        </Text>
      )}
      {content !== '' && (
        <Text size={14} color={contentColor} style={[styles.content, alignment]}>
          {content}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  texts: {paddingHorizontal: 25, gap: 6},
  title: {fontWeight: 'bold'},
  subtitle: {fontWeight: '500'},
  content: {lineHeight: 20},
  centered: {textAlign: 'center'},
})
