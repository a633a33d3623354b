import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'

const MARGIN = 15
const PADDING = 10

/** Total space on both sides of a block's content. */
export const BLOCK_HORIZONTAL_INSET = 2 * (MARGIN + PADDING)

interface IntroduceBlockProps {
  title: string
  titleSize?: number
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Section of an introduction page, with a heading. */
export function IntroduceBlock({title, titleSize = 20, style, children}: IntroduceBlockProps) {
  const {colors} = usePluginTheme()
  return (
    <View style={[styles.block, {backgroundColor: colors.c43}, style]}>
      <AppText role="heading" size={titleSize} color={colors.c40} style={styles.title}>
        {title}
      </AppText>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  block: {marginHorizontal: MARGIN, marginTop: 15, paddingHorizontal: PADDING, paddingVertical: 20, borderRadius: 10},
  title: {marginBottom: 14, fontWeight: 'bold'},
})
