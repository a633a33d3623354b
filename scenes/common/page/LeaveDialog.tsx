import type {DialogModalProps} from '@app/kits/common/DialogModal'
import {DialogModal} from '@app/kits/scene/appKit'
import {t} from '@app/runtime/i18n/t'

/** Asks the user to confirm leaving a screen with unsaved changes. Takes the `dialog` props of `useLeaveGuard`. */
export const LeaveDialog = (props: DialogModalProps) => (
  <DialogModal
    content={t('component_common_ctrl_btn_exit_tip')}
    confirmText={t('component_common_ctrl_btn_exit')}
    {...props}
  />
)
