import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {Overlay, type OverlayProps} from '@app/ui/Overlay'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {PopupCloseButton} from './PopupCloseButton'

export interface ModalProps
  extends Pick<OverlayProps, 'visible' | 'maskClosable' | 'onClose' | 'onRequestClose' | 'onAnimationEnd'> {
  title?: string
  /** Whether to show a close button. */
  closable?: boolean
  /** Has no effect. The card is centered unless `popup` is set, which makes it slide up from the bottom. */
  transparent?: boolean
  popup?: boolean
  animationType?: OverlayProps['animation']
  animateAppear?: boolean
  animationDuration?: number
  style?: StyleProp<ViewStyle>
  bodyStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Card in an overlay above the screen. Only the parent can close it, through `visible`. */
export function Modal({
  title,
  closable = false,
  transparent: _,
  popup = false,
  animationType,
  animationDuration,
  style,
  bodyStyle,
  children,
  ...overlay
}: ModalProps) {
  const {colors} = usePluginTheme()
  return (
    <Overlay
      {...overlay}
      placement={popup ? 'bottom' : 'center'}
      animation={animationType}
      duration={animationDuration}
      style={[styles.card, {backgroundColor: colors.c43}, !popup && styles.centered, style]}
      bodyStyle={[styles.body, bodyStyle]}
    >
      {closable && <PopupCloseButton onPress={overlay.onClose} />}
      <View style={[styles.content, closable && styles.below]}>
        {Boolean(title) && (
          <AppText role="heading" size={20} color={colors.c40} style={styles.title}>
            {title}
          </AppText>
        )}
        {children}
      </View>
    </Overlay>
  )
}

const styles = StyleSheet.create({
  card: {marginHorizontal: 35, paddingTop: 25, borderRadius: 15},
  centered: {maxHeight: '80%'},
  body: {paddingHorizontal: 20, paddingBottom: 25},
  content: {flexShrink: 1},
  below: {marginTop: 15},
  title: {fontWeight: 'bold', textAlign: 'center'},
})
