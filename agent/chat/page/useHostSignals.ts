import {parseHostPayload, useHostEvent} from '@app/runtime/bridge/hostEvents'
import {isMainland} from '@app/runtime/edition/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {isAndroid} from '@app/runtime/phone/isAndroid'
import {useResume} from '@app/runtime/plugin/useResume'
import {useEffect, useRef} from 'react'
import {dispatch} from '../../core/appModel'
import {keyboardSwitch} from '../../core/bridge'
import {useConversation} from '../conversation/useChat'

/** Handles the host's events about the network, the app state and the container. */
export function useHostSignals(): void {
  const {setOnline} = useConversation()
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  useHostEvent('NATIVE_NOTICE', payload => {
    const {action, userInfo} = parseHostPayload(payload)
    if (action === 'netStateChange') setOnline(Number(parseHostPayload(userInfo).netIsConnected) !== 0)
  })
  useHostEvent('MVApplicationStateChange', payload => {
    // `appPageState` stops reading aloud, which only the mainland edition can do. Android doesn't need the event for it.
    if (isAndroid() || !isMainland()) return
    const {state} = parseHostPayload(payload)
    dispatch.app.update({appPageState: String(state || 'MVBecomeActiveNotification')})
  })
  useResume(() => {
    if (!isAndroid()) return
    clearTimeout(timer.current)
    // The host applies its own keyboard handling while it resumes the container, so turn it off only afterwards.
    timer.current = setTimeout(() => keyboardSwitch(false).catch(reportError), 1500)
  })
}
