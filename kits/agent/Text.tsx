import {AppText, type AppTextProps} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'

export const Text = ({size, color = '#2c2c2c', hitSlop = 30, style, ...rest}: AppTextProps) => (
  <AppText size={size || 16} color={color} hitSlop={hitSlop} style={[styles.text, style]} {...rest} />
)

const styles = StyleSheet.create({text: {textAlign: 'left'}})
