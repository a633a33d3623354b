import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppImage} from '@app/ui/AppImage'
import {AppText} from '@app/ui/AppText'
import {Overlay} from '@app/ui/Overlay'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle} from 'react-native'
import {PopupCloseButton} from './PopupCloseButton'

export interface PopupProps {
  visible?: boolean
  title?: string
  /** URLs of the image above the title and of the background image. */
  imageIcon?: string
  imageBg?: string
  closable?: boolean
  /** Analytics ID of the close button. */
  closeId?: string
  /** Whether a tap outside the popup has the same effect as the close button. */
  maskClosable?: boolean
  onClose?: () => void
  onAnimationEnd?: (visible: boolean) => void
  style?: StyleProp<ViewStyle>
  bodyStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Sheet that floats above the bottom edge. Only the parent can close it, through `visible`. */
export function Popup({
  visible = false,
  title = '',
  imageIcon = '',
  imageBg = '',
  closable = true,
  closeId,
  maskClosable = false,
  onClose,
  onAnimationEnd,
  style,
  bodyStyle,
  children,
}: PopupProps) {
  const {colors} = usePluginTheme()
  const {width} = useWindowDimensions()
  // Slightly wider than the sheet, which clips the image.
  const backgroundWidth = width - 25
  // The background image is designed for 350 by 265 points.
  const backgroundSize = {width: backgroundWidth, height: (backgroundWidth * 265) / 350}
  return (
    <Overlay
      visible={visible}
      placement="bottom"
      maskClosable={maskClosable}
      onClose={onClose}
      onAnimationEnd={onAnimationEnd}
      style={[styles.sheet, {width: width - 30, backgroundColor: colors.c43}, style]}
      bodyStyle={[styles.body, bodyStyle]}
    >
      {imageBg !== '' && (
        <AppImage source={{uri: imageBg}} resizeMode="stretch" style={[styles.background, backgroundSize]} />
      )}
      {closable && <PopupCloseButton testID="popup_close" elementId={closeId} onPress={onClose} />}
      <View style={[closable && styles.below, !title && styles.centered]}>
        {imageIcon !== '' && <AppImage source={{uri: imageIcon}} resizeMode="contain" style={styles.icon} />}
        {title !== '' && (
          <AppText role="heading" size={20} color={colors.c40} style={styles.title}>
            {title}
          </AppText>
        )}
      </View>
      {children}
    </Overlay>
  )
}

const styles = StyleSheet.create({
  sheet: {marginHorizontal: 15, marginBottom: 25, paddingTop: 25, borderRadius: 15, maxHeight: '85%'},
  body: {paddingHorizontal: 20},
  background: {position: 'absolute', top: -25, start: 0},
  below: {marginTop: 15},
  centered: {alignItems: 'center'},
  icon: {width: 211, height: 50},
  title: {marginBottom: 12, fontWeight: 'bold'},
})
