import {useLoad} from '@app/runtime/screen/useLoad'
import {UnlimitedFlowModal} from '../../common/dialogs/UnlimitedFlowModal'
import {getCachedStatus} from '../../core/caches'
import {useGoBackOrExit} from '../../core/navigation'
import {fetchStatusWithInsight} from '../../core/services/device'
import type {DeviceRef} from '../../core/types'

/**
 * Explains that a camera with unlimited mobile data can't have a plan, then closes the shop. Most screens check this
 * before they open the shop, but links and the details of an existing plan don't.
 */
export function UnlimitedDataGate({device, enterFrom}: {device: DeviceRef; enterFrom: string}) {
  const leave = useGoBackOrExit()
  const {data: isBlocked = false} = useLoad({
    async load() {
      const cached = getCachedStatus(device)
      // The cached status may be stale, so fetch a new one before blocking the user.
      if (cached && !cached.unlimitedFlowFlag) return false
      const status = await fetchStatusWithInsight(device, {enterFrom}, {quiet: true})
      return status.unlimitedFlowFlag
    },
  })
  return <UnlimitedFlowModal visible={isBlocked} onClose={leave} />
}
