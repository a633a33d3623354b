import {t} from '@app/runtime/i18n/t'
import {useVisit} from '@app/runtime/screen/useVisit'
import {toast} from '@app/ui/toast'
import {useContainer} from '../../core/containers'
import {useGo} from '../../core/go'
import type {DeviceRef} from '../../core/types'
import {checkPermissions, checkUnusedForDevice, checkUnusedForUser, knownFacts} from './purchaseChecks'
import {type PurchaseFacts, type PurchaseStep, purchaseStep} from './purchaseStep'

/** Steps that the caller handles itself. */
type OtherStep = Exclude<PurchaseStep, 'bindEmail' | 'noDevice' | 'unused' | 'go'>
/** Facts that the caller adds to the stored results. `unused: false` skips the question about plans with room. */
type OwnFacts = Omit<PurchaseFacts, 'reason'>

/**
 * Returns a function that runs the purchase checks when the user taps a buy button. The server is asked each time the
 * screen gains focus; a tap uses the last results and never waits.
 */
export function useBuyCheck(
  device?: DeviceRef & {devPaasFlag?: boolean},
): (own: OwnFacts, go: () => void, other?: (step: OtherStep) => void) => void {
  const {dialogs} = useContainer()
  const open = useGo()
  const {deviceId = '', channelId, productId} = device ?? {}
  useVisit(() => {
    void checkPermissions()
    void (deviceId ? checkUnusedForDevice({deviceId, channelId, productId}) : checkUnusedForUser())
  }, [deviceId, channelId, productId].join())

  return (own, go, other) => {
    const step = purchaseStep({...knownFacts(device), ...own})
    if (step === 'go') go()
    else if (step === 'bindEmail') dialogs.preCheck?.openThirdAccoundModal()
    else if (step === 'noDevice') toast.info(t('service_introduction_no_available_devices'))
    else if (step === 'unused') {
      const onConfirm = () => open({route: 'vipStrategyUnUsed', params: {...device}, how: 'push'})
      dialogs.preCheck?.openUnusedCheckModal({onCancel: go, onConfirm})
    } else other?.(step)
  }
}
