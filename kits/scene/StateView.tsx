import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TextOrElement} from '@app/ui/TextOrElement'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import {Button} from './Button'
import {Text} from './Text'

export interface StateViewProps {
  image?: ReactNode
  title?: string | undefined
  /** A string, or an element that is rendered as is. */
  message?: ReactNode
  /** Button label. The button is shown only if `onPress` is also set. */
  button?: string | undefined
  onPress?: (() => void) | undefined
  elementId?: string | undefined
  buttonStyle?: StyleProp<ViewStyle>
  buttonTextStyle?: StyleProp<TextStyle>
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Placeholder for content that is empty or failed to load. */
export function StateView({
  image,
  title,
  message,
  button,
  onPress,
  elementId,
  buttonStyle,
  buttonTextStyle,
  style,
  children,
}: StateViewProps) {
  const {colors} = usePluginTheme()
  return (
    <View style={[styles.area, {backgroundColor: colors.c43}, style]}>
      {image}
      {title ? (
        <Text role="heading" size={18} style={styles.title}>
          {title}
        </Text>
      ) : null}
      <TextOrElement as={Text} color={colors.c41} style={styles.message}>
        {message}
      </TextOrElement>
      {button !== undefined && onPress && (
        <Button
          onPress={onPress}
          elementId={elementId}
          style={[styles.button, buttonStyle]}
          textStyle={[styles.label, buttonTextStyle]}
        >
          {button}
        </Button>
      )}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  area: {alignItems: 'center', justifyContent: 'center', borderTopLeftRadius: 15, borderTopRightRadius: 15},
  title: {marginTop: 10, marginHorizontal: 20, fontWeight: 'bold', textAlign: 'center'},
  message: {marginTop: 10, marginHorizontal: 20, lineHeight: 24, textAlign: 'center'},
  button: {height: 45, minWidth: 200, marginTop: 32, paddingHorizontal: 24, borderRadius: 22.5},
  label: {fontSize: 16, fontWeight: 'bold'},
})
