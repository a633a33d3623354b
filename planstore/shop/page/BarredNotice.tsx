import {useLoad} from '@app/runtime/screen/useLoad'
import {UnlimitedFlowModal} from '../../common/dialogs/UnlimitedFlowModal'
import {caches} from '../../core/caches'
import {useLeaveStore} from '../../core/go'
import {readDeviceStatus} from '../../core/records/readDeviceStatus'
import {askDeviceStatus} from '../../core/services/device'
import type {DeviceRef} from '../../core/types'

/**
 * Says that a camera with unlimited mobile data can have no plan, and leaves the shop. Most pages say so before they lead here;
 * links, and the plan that it had before, lead past them.
 */
export function BarredNotice({device, enterFrom}: {device: DeviceRef; enterFrom: string}) {
  const leave = useLeaveStore()
  const {data: isBarred = false} = useLoad({
    async load() {
      const kept = caches.deviceStrategyStore.read(device)?.data
      // That may be old: it saves the question, but stops nobody.
      if (kept && !readDeviceStatus(kept).unlimitedFlowFlag) return false
      return readDeviceStatus(await askDeviceStatus(device, {enterFrom}, {quiet: true})).unlimitedFlowFlag
    },
  })
  return <UnlimitedFlowModal visible={isBarred} onClose={() => void leave()} />
}
