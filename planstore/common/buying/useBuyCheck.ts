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
 * Runs the purchase checks for a tap on a buy button. Calls `onAllowed` if the user may buy now, opens a dialog for the
 * steps that are the same on all screens, and calls `onOtherStep` for the others.
 */
export type BuyCheck = (facts: CallerFacts, onAllowed: () => void, onOtherStep?: (step: CallerStep) => void) => void

/**
 * Returns the function that runs the purchase checks. Their results are fetched each time the screen gains focus, so
 * that the tap doesn't have to wait.
 */
export function useBuyCheck(device?: DeviceRef & {devPaasFlag?: boolean}): BuyCheck {
  const {dialogs} = useContainer()
  const open = useNavigate()
  const cameraKey = exactDeviceKey(device ?? {})
  useVisit(() => {
    void checkPermissions()
    if (device?.deviceId) void checkUnusedForDevice(device)
    else void checkUnusedForUser()
  }, cameraKey)

  return (facts, onAllowed, onOtherStep) => {
    const step = getPurchaseStep({...getPurchaseFacts(device), ...facts})
    switch (step) {
      case 'go':
        onAllowed()
        break
      case 'bindEmail':
        dialogs.preCheck?.openThirdAccoundModal()
        break
      case 'noDevice':
        toast.info(t('service_introduction_no_available_devices'))
        break
      case 'unused':
        dialogs.preCheck?.openUnusedCheckModal({
          onCancel: onAllowed,
          onConfirm: () => open({route: 'vipStrategyUnUsed', params: {...device}, how: 'push'}),
        })
        break
      default:
        onOtherStep?.(step)
    }
  }
}
