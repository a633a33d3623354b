import {t} from '@app/runtime/i18n/t'
import {ConfirmModal} from '../look/ConfirmModal'

interface MobileDataDialogProps {
  visible: boolean
  confirmId: string
  cancelId: string
  /** It goes, whatever the answer; first, as what follows may ask again. */
  onClose(): void
  onConfirm(): void
}

/** Asks before a camera with a SIM card of its own gets a plan, which uses much of its data. */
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
