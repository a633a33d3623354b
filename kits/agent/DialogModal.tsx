import {t} from '@app/runtime/i18n/t'
import {DialogModal as CommonDialogModal, type DialogModalProps} from '../common/DialogModal'

/** Confirmation dialog with two buttons and centered text. */
export const DialogModal = ({title, confirmText = t('common_confirm'), ...props}: DialogModalProps) => (
  <CommonDialogModal align="center" title={title || t('common_notice')} confirmText={confirmText} {...props} />
)
