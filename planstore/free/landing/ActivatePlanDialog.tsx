import {t} from '@app/runtime/i18n/t'
import {DialogModal} from '../../common/dialogs/DialogModal'
import {UnlimitedFlowModal} from '../../common/dialogs/UnlimitedFlowModal'
import type {DeviceStrategyStatus} from '../../core/records/types'

interface ActivatePlanDialogProps {
  isVisible: boolean
  /** Undefined if the camera's status isn't known. */
  cameraStatus: DeviceStrategyStatus | undefined
  onConfirm(): void
  onClose(): void
}

/** Asks whether to activate a plan on the camera, or explains that a camera with unlimited mobile data can't have one. */
export function ActivatePlanDialog({isVisible, cameraStatus, onConfirm, onClose}: ActivatePlanDialogProps) {
  if (cameraStatus?.unlimitedFlowFlag) return <UnlimitedFlowModal visible={isVisible} onClose={onClose} />
  const questionKey = cameraStatus?.fourBall
    ? '4ROzovevivezare.alert.openPlan'
    : 'cloudStorageDetail.myUnenabledCloud.confirmActivate'
  return (
    <DialogModal
      isVisible={isVisible}
      elementId="UnusedStrategy_enabledialog"
      title={t('cloudStorageDetail.myUnenabledCloud.activate')}
      content={t(questionKey)}
      cancelText={t('cloudStorageDetail.myUnenabledCloud.cancel')}
      confirmText={t('cloudStorageDetail.myUnenabledCloud.confirm')}
      onConfirm={onConfirm}
      onClose={onClose}
    />
  )
}
