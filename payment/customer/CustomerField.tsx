import {AppText} from '@app/ui/AppText'
import {TextField, type TextFieldProps} from '@app/ui/TextField'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {customerColors as colors} from './customerColors'

/** Form row with a label above its input. */
export const CustomerRow = ({label, children}: {label: string; children: ReactNode}) => (
  <View style={styles.row}>
    <AppText size={14} color={colors.c41} style={styles.label}>
      {label}
    </AppText>
    {children}
  </View>
)

export interface CustomerInputProps extends Omit<TextFieldProps, 'colors' | 'style'> {
  maxLength?: number | undefined
  isInvalid: boolean
  style?: StyleProp<ViewStyle>
}

export const CustomerInput = ({maxLength, isInvalid, style, ...field}: CustomerInputProps) => (
  <TextField
    {...field}
    rules={{maxLength}}
    colors={{text: colors.c40, placeholder: colors.c42, selection: colors.c10}}
    style={[styles.box, isInvalid && styles.wrong, style]}
  />
)

export const boxStyle: ViewStyle = {
  height: 48,
  paddingHorizontal: 14,
  borderRadius: 8,
  borderWidth: 1,
  borderColor: colors.c52,
  backgroundColor: colors.c43,
}

const styles = StyleSheet.create({
  row: {marginBottom: 20},
  label: {marginBottom: 8},
  box: boxStyle,
  wrong: {borderColor: colors.c30},
})
