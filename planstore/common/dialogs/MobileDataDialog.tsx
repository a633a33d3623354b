import {t} from '@app/runtime/i18n/t'
import {ConfirmModal} from '../look/ConfirmModal'

interface MobileDataDialogProps {
  visible: boolean
  confirmId: string
  cancelId: string
  /** Called on either answer. On confirmation it runs before `onConfirm`, which may open another dialog. */
  onClose(): void
  onConfirm(): void
}

/** Dialog warning that a plan uses a lot of mobile data if the camera has its own SIM card. */
export const MobileDataDialog = ({visible, confirmId, cancelId, onClose, onConfirm}: MobileDataDialogProps) => (
  <ConfirmModal
    visible={visible}
    title={t('commont.tip.text')}
    content={t('4ROzovevivezare.alert.openSwitch')}
    conFirmText={t('button.ok')}
    cancelText={t('button.cancel')}
    confirm_id={confirmId}
    cancel_id={cancelId}
    onConfrim={() => {
      onClose()
      onConfirm()
    }}
    onCancel={onClose}
  />
)
