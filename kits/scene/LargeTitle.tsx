import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Text} from './Text'

export interface LargeTitleProps {
  title: string
  /** Style of the view around the title. */
  style?: StyleProp<ViewStyle>
  /** Hint below the title. */
  children?: ReactNode
}

/** Large title below the header of a screen. */
export const LargeTitle = ({title, style, children}: LargeTitleProps) => (
  <View style={[styles.wrapper, style]}>
    <Text role="heading" size={23} style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
)

const styles = StyleSheet.create({
  wrapper: {marginHorizontal: 25, marginVertical: 20, gap: 8},
  title: {lineHeight: 32, fontWeight: 'bold'},
})
