/*
 * Shows a themed `Sheet` with an optional heading above the children. The caller owns the open
 * state: `onClose` only reports that the user wants to close, and the sheet stays until the caller
 * changes `visible` in response.
 */
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Sheet} from '@app/ui/Sheet'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, type TextStyle} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {Text} from './Text'

export interface PopupProps {
  visible?: boolean | undefined
  /**
   * An empty or omitted title renders no heading at all, so the heading's margins disappear too.
   */
  title?: string | undefined
  /**
   * Comes after the kit's own heading style, so it wins where both set a property.
   */
  titleStyle?: StyleProp<TextStyle>
  /** Whether a tap outside calls `onClose`, as the hardware back button does. */
  maskClosable?: boolean | undefined
  onClose?: (() => void) | undefined
  children?: ReactNode
}

/** Bottom sheet with a title. It stays open until `visible` is false. */
export function Popup({visible = false, title = '', titleStyle, maskClosable, onClose, children}: PopupProps) {
  const {colors} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  return (
    <Sheet
      visible={visible}
      color={colors.c43}
      maskClosable={maskClosable}
      onClose={onClose}
      insetBottom={bottom}
      style={styles.card}
    >
      {title !== '' && (
        <Text role="heading" size={20} color={colors.c40} style={[styles.title, titleStyle]}>
          {title}
        </Text>
      )}
      {children}
    </Sheet>
  )
}

const styles = StyleSheet.create({
  card: {paddingTop: 35},
  title: {marginHorizontal: 20, marginBottom: 15, fontWeight: '500', lineHeight: 30},
})
