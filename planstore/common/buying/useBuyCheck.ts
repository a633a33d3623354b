import {t} from '@app/runtime/i18n/t'
import {useVisit} from '@app/runtime/screen/useVisit'
import {toast} from '@app/ui/toast'
import {exactDeviceKey} from '../../core/cameraKeys'
import {useContainer} from '../../core/containers'
import {useNavigate} from '../../core/navigation'
import type {DeviceRef} from '../../core/types'
import {getPurchaseStep, type PurchaseFacts, type PurchaseStep} from './getPurchaseStep'
import {checkPermissions, checkUnusedForDevice, checkUnusedForUser, getPurchaseFacts} from './purchaseChecks'

/** Steps that the caller handles itself. */
type CallerStep = Exclude<PurchaseStep, 'bindEmail' | 'noDevice' | 'unused' | 'go'>
/** Facts that the caller adds to the stored results. `unused: false` skips the question about plans with room. */
type CallerFacts = Omit<PurchaseFacts, 'reason'>

/**
 * Returns a function that applies the purchase checks when the user taps a buy button. Their results are fetched each
 * time the screen gains focus, so that the tap doesn't have to wait.
 */
export function useBuyCheck(
  device?: DeviceRef & {devPaasFlag?: boolean},
): (own: CallerFacts, onAllowed: () => void, onOtherStep?: (step: CallerStep) => void) => void {
  const {dialogs} = useContainer()
  const open = useNavigate()
  const cameraKey = exactDeviceKey(device ?? {})
  useVisit(() => {
    void checkPermissions()
    void (device?.deviceId ? checkUnusedForDevice(device) : checkUnusedForUser())
  }, cameraKey)

  return (own, onAllowed, onOtherStep) => {
    const step = getPurchaseStep({...getPurchaseFacts(device), ...own})
    if (step === 'go') onAllowed()
    else if (step === 'bindEmail') dialogs.preCheck?.openThirdAccoundModal()
    else if (step === 'noDevice') toast.info(t('service_introduction_no_available_devices'))
    else if (step === 'unused') {
      const onConfirm = () => open({route: 'vipStrategyUnUsed', params: {...device}, how: 'push'})
      dialogs.preCheck?.openUnusedCheckModal({onCancel: onAllowed, onConfirm})
    } else onOtherStep?.(step)
  }
}
