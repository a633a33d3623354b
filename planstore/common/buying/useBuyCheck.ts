import {t} from '@app/runtime/i18n/t'
import {useVisit} from '@app/runtime/screen/useVisit'
import {toast} from '@app/ui/toast'
import {useContainer} from '../../core/containers'
import {useGo} from '../../core/go'
import type {DeviceRef} from '../../core/types'
import {checkPermissions, checkUnusedForDevice, checkUnusedForUser, knownFacts} from './purchaseChecks'
import {type PurchaseFacts, type PurchaseStep, purchaseStep} from './purchaseStep'

/** Steps that the caller takes itself. */
type OtherStep = Exclude<PurchaseStep, 'bindEmail' | 'noDevice' | 'unused' | 'go'>
/** `unused: false` leaves that question out. */
type OwnFacts = Omit<PurchaseFacts, 'reason'>

/**
 * What stands between a tap on "buy" and the purchase. The server is asked whenever the screen comes to the front; a tap
 * goes by its last answers and never waits.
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
