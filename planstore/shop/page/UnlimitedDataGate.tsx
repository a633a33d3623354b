import {useLoad} from '@app/runtime/screen/useLoad'
import {useIsFocused} from '@react-navigation/native'
import {UnlimitedFlowModal} from '../../common/dialogs/UnlimitedFlowModal'
import {caches} from '../../core/caches'
import {useGoBackOrExit} from '../../core/navigation'
import {parseDeviceStatus} from '../../core/records/parseDeviceStatus'
import {fetchRawDeviceStatus} from '../../core/services/device'
import type {DeviceRef} from '../../core/types'

/**
 * Explains that a camera with unlimited mobile data can't have a plan, then closes the shop. Most screens check this
 * before they open the shop, but links and the details of an existing plan don't.
 */
export function UnlimitedDataGate({device, enterFrom}: {device: DeviceRef; enterFrom: string}) {
  const leave = useGoBackOrExit()
  const isFocused = useIsFocused()
  const {data: isBlocked = false} = useLoad({
    async load() {
      const cached = caches.deviceStrategyStore.read(device)?.data
      // The cached status may be stale, so fetch a new one before blocking the user.
      if (cached && !parseDeviceStatus(cached).unlimitedFlowFlag) return false
      return parseDeviceStatus(await fetchRawDeviceStatus(device, {enterFrom}, {quiet: true})).unlimitedFlowFlag
    },
  })
  // `leave` does nothing while another screen covers the shop, so the notice waits until the shop is focused again.
  return <UnlimitedFlowModal visible={isBlocked && isFocused} onClose={() => void leave()} />
}
