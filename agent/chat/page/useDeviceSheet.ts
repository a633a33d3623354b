import {Toast} from '@app/kits/agent/agentKit'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {useState} from 'react'
import type {Subject} from '../../core/types'
import {useConversation} from '../conversation/useChat'
import {fetchAllDevices} from './fetchAllDevices'

export interface DeviceSheetOptions {
  /** Called when the devices have loaded, to check whether the user still waits for the sheet. */
  canOpen(): boolean
  onLoadingChange(isLoading: boolean): void
}

/** State of the sheet that lists all devices of the user. `show` fetches the devices and then opens the sheet. */
export function useDeviceSheet({canOpen, onLoadingChange}: DeviceSheetOptions) {
  const {getState} = useConversation()
  const [isOpen, setOpen] = useState(false)
  const [devices, setDevices] = useState<readonly Subject[]>([])

  function open(devices: readonly Subject[]) {
    if (!canOpen()) return
    setDevices(devices)
    setOpen(true)
  }
  function showFailure(failure: unknown) {
    reportError(failure)
    Toast.info(t(getState().online ? 'common_server_side_error' : 'no_available_network'))
  }

  return {
    isOpen,
    devices,
    show() {
      onLoadingChange(true)
      fetchAllDevices()
        .then(open)
        .catch(showFailure)
        .finally(() => onLoadingChange(false))
    },
    close: () => setOpen(false),
  }
}
