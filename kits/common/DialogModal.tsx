import {isMainland} from '@app/runtime/edition/edition'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {type DialogButton, DialogButtons} from '@app/ui/DialogButtons'
import {DialogText, type TextAlign} from '@app/ui/DialogText'
import {useVisibility} from '@app/ui/useVisibility'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, type TextStyle} from 'react-native'
import {LModal} from '../lkit/LModal'
import {getSecondaryButtonColors} from './getSecondaryButtonColors'

export interface DialogProps {
  /** Text, or an element that is rendered as is. The same applies to `content`. */
  title?: ReactNode
  content?: ReactNode
  cancelText?: string | undefined
  confirmText?: string | undefined
  confirmBgColor?: string | undefined
  cancelColor?: string | undefined
  onCancel?: (() => void) | undefined
  onConfirm?: (() => void) | undefined
  /** Whether to show only the confirm button. */
  noCancel?: boolean | undefined
}

export interface DialogModalProps extends DialogProps {
  /** Shows or hides the dialog when changed. The dialog can also hide itself, which calls `onHide`. */
  isVisible?: boolean | undefined
  /** Prefix for the analytics element IDs of the buttons. Without it, the buttons have no default IDs. */
  from?: string | undefined
  cancelElementId?: string | undefined
  confirmElementId?: string | undefined
  /** Alignment of the content. */
  align?: TextAlign | undefined
  titleStyle?: StyleProp<TextStyle>
  /** Called when a button or the back key has hidden the dialog, so that the parent can reset `isVisible`. */
  onHide?: (() => void) | undefined
  /** Called when a show or hide animation has ended. */
  onAnimationEnd?: ((visible: boolean) => void) | undefined
}

/**
 * Confirmation dialog with two buttons. Each button calls its handler and then hides the dialog, while the back key
 * only hides it.
 */
export function DialogModal({
  isVisible,
  title = t('common_notice'),
  content,
  cancelText = t('common_cancel'),
  confirmText = t('component.confirm'),
  confirmBgColor,
  cancelColor,
  onCancel,
  onConfirm,
  noCancel,
  from,
  cancelElementId,
  confirmElementId,
  align = 'byLineCount',
  titleStyle,
  onHide,
  onAnimationEnd,
}: DialogModalProps) {
  const {colors} = usePluginTheme()
  const [shown, hide] = useVisibility(isVisible, onHide)
  const shape = {radius: 22.5, height: 45, fontSize: 15}
  const secondaryColors = getSecondaryButtonColors(colors)
  const defaultCancelId = from && `${from}_dialog_cancel_00001`
  const defaultConfirmId = from && `${from}_dialog_confirm_00002`
  const cancel: DialogButton = {
    label: cancelText,
    look: {...shape, ...secondaryColors, text: cancelColor || secondaryColors.text},
    width: 120,
    elementId: cancelElementId ?? defaultCancelId,
    onPress() {
      onCancel?.()
      hide()
    },
  }
  const confirm: DialogButton = {
    label: confirmText,
    look: {...shape, fill: confirmBgColor ?? colors.c10, text: colors.c107},
    width: 120,
    elementId: confirmElementId ?? defaultConfirmId,
    onPress() {
      onConfirm?.()
      hide()
    },
  }
  return (
    <LModal
      visible={shown}
      onRequestClose={hide}
      onAnimationEnd={onAnimationEnd}
      style={[styles.card, {borderRadius: isMainland() ? 10 : 15, backgroundColor: colors.c43}]}
    >
      <DialogText role="heading" text={title} color={colors.c40} style={[styles.title, titleStyle]} />
      <DialogText text={content} color={colors.c40} align={align} style={styles.content} />
      <DialogButtons buttons={noCancel ? [confirm] : [cancel, confirm]} />
    </LModal>
  )
}

const styles = StyleSheet.create({
  card: {width: 305, paddingHorizontal: 20, paddingBottom: 10},
  title: {marginTop: 25, marginBottom: 19, fontSize: 20, fontWeight: 'bold'},
  content: {marginBottom: 19, fontSize: 16, lineHeight: 23},
})
