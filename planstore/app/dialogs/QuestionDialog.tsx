import {ConfirmModal, type ConfirmModalProps} from '../../common/look/ConfirmModal'
import type {Question} from '../../core/containers'

interface QuestionDialogProps extends Pick<ConfirmModalProps, 'align'> {
  /** The last one stays while the dialog fades out. */
  question: Question | undefined
  isOpen: boolean
  onHide(): void
}

/** A question that stands over all screens of a container. A button first hides it, since its answer may ask again. */
export function QuestionDialog({question, align, isOpen, onHide}: QuestionDialogProps) {
  if (!question) return null
  const {title, content, conFirmText, confirmId, onConfirm, cancelText, cancelId, onCancel, onBack} = question
  const hideAnd = (answer?: () => void) => () => {
    onHide()
    answer?.()
  }
  return (
    <ConfirmModal
      visible={isOpen}
      title={title}
      content={content}
      align={align}
      conFirmText={conFirmText}
      confirm_id={confirmId}
      onConfrim={hideAnd(onConfirm)}
      {...(cancelText && {cancelText, cancel_id: cancelId, onCancel: hideAnd(onCancel)})}
      onClose={hideAnd(onBack)}
    />
  )
}
