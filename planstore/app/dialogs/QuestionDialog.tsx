import {ConfirmModal, type ConfirmModalProps} from '../../common/look/ConfirmModal'
import type {DialogQuestion} from '../../core/containers'

interface QuestionDialogProps extends Pick<ConfirmModalProps, 'align'> {
  /** Keeps its last value while the dialog fades out. */
  question: DialogQuestion | undefined
  isOpen: boolean
  onHide(): void
}

/**
 * Dialog above all screens of a container. Its buttons close it before they run their callback, because the callback
 * may open the next dialog.
 */
export function QuestionDialog({question, align, isOpen, onHide}: QuestionDialogProps) {
  if (!question) return null
  const {title, content, conFirmText, confirmId, onConfirm, cancelText = '', cancelId, onCancel, onBack} = question

  function answer(callback: (() => void) | undefined) {
    onHide()
    callback?.()
  }
  return (
    <ConfirmModal
      visible={isOpen}
      title={title}
      content={content}
      align={align}
      conFirmText={conFirmText}
      confirm_id={confirmId}
      onConfrim={() => answer(onConfirm)}
      cancelText={cancelText}
      cancel_id={cancelId}
      // Without this callback, the cancel button is hidden.
      onCancel={cancelText ? () => answer(onCancel) : undefined}
      onClose={() => answer(onBack)}
    />
  )
}
