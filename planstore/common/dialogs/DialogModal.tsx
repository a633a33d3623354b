import {t} from '@app/runtime/i18n/t'
import {useOwnVisibility} from '@app/ui/useOwnVisibility'
import type {ReactNode} from 'react'
import {ConfirmModal} from '../look/ConfirmModal'

interface DialogModalProps {
  /** The dialog follows every change of it. */
  isVisible?: boolean | undefined
  title?: ReactNode
  content?: ReactNode
  cancelText?: string
  confirmText?: string
  onCancel?: (() => void) | undefined
  onConfirm?: (() => void) | undefined
  /** It has gone, by whatever way: its owner can clear `isVisible`. */
  onClose?: (() => void) | undefined
  onAnimationEnd?: ((visible: boolean) => void) | undefined
  /** What the buttons' analytics ids begin with. */
  elementId?: string
}

/** A question that hides by itself once it is answered, or when the user taps beside it. */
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
  const [shown, hide] = useOwnVisibility(isVisible)
  const answer = (tell?: () => void) => () => {
    tell?.()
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
      onCancel={answer(onCancel)}
      onConfrim={answer(onConfirm)}
      onClose={hide}
      onAnimationEnd={visible => {
        onAnimationEnd?.(visible)
        if (!visible) onClose?.()
      }}
    />
  )
}
