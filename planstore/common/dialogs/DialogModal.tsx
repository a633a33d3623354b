import {t} from '@app/runtime/i18n/t'
import {useVisibility} from '@app/ui/useVisibility'
import type {ReactNode} from 'react'
import {ConfirmModal} from '../look/ConfirmModal'

interface DialogModalProps {
  /** Whether to open the dialog. As the dialog also closes by itself, reset this prop in `onClose`. */
  isVisible?: boolean | undefined
  title?: ReactNode
  content?: ReactNode
  cancelText?: string
  confirmText?: string
  onCancel?: (() => void) | undefined
  onConfirm?: (() => void) | undefined
  /** Called once the dialog has closed, for whatever reason. */
  onClose?: (() => void) | undefined
  onAnimationEnd?: ((visible: boolean) => void) | undefined
  /** Prefix of the buttons' analytics IDs. */
  elementId?: string
}

/** Confirmation dialog that closes itself when the user answers or taps outside. */
export function DialogModal({
  isVisible,
  title = t('services:common_notice'),
  content,
  cancelText = t('services:common_cancel'),
  confirmText = t('services:common_confirm'),
  onCancel,
  onConfirm,
  onClose,
  onAnimationEnd,
  elementId = '',
}: DialogModalProps) {
  const [shown, hide] = useVisibility(isVisible)
  function answer(callback?: () => void) {
    callback?.()
    hide()
  }
  return (
    <ConfirmModal
      visible={shown}
      maskClosable
      title={title}
      content={content}
      cancelText={cancelText}
      conFirmText={confirmText}
      cancel_id={`${elementId}_cancel_d8ec7f`}
      confirm_id={`${elementId}_ok_352878`}
      onCancel={() => answer(onCancel)}
      onConfrim={() => answer(onConfirm)}
      onClose={hide}
      onAnimationEnd={visible => {
        onAnimationEnd?.(visible)
        if (!visible) onClose?.()
      }}
    />
  )
}
