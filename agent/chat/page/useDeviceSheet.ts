import {Toast} from '@app/kits/agent/agentKit'
import {reportError} from '@app/runtime/errors/reportError'
import {t} from '@app/runtime/i18n/t'
import {useState} from 'react'
import type {Subject} from '../../core/types'
import {useConversation} from '../conversation/useChat'
import {fetchAllDevices} from './fetchAllDevices'

/**
 * State of the sheet that lists all devices of the user. `show` fetches the devices and then opens the sheet, if
 * `canOpen` says that the user still waits for it.
 */
export function useDeviceSheet(canOpen: () => boolean) {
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
    show: () => fetchAllDevices().then(open).catch(showFailure),
    close: () => setOpen(false),
  }
}
