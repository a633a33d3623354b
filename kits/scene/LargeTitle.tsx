import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Text} from './Text'

export interface LargeTitleProps {
  title: string
  /** Style of the view around the title. */
  style?: StyleProp<ViewStyle>
}

/** Large title below the header of a screen. */
export const LargeTitle = ({title, style}: LargeTitleProps) => (
  <View style={[styles.wrapper, style]}>
    <Text role="heading" size={23} style={styles.title}>
      {title}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  wrapper: {marginHorizontal: 25, marginVertical: 20},
  title: {lineHeight: 32, fontWeight: 'bold'},
})
