import {readPayload, useHostEvent} from '@app/runtime/bridge/hostEvents'
import {isMainland} from '@app/runtime/edition'
import {reportError} from '@app/runtime/errors/reportError'
import {isAndroid} from '@app/runtime/isAndroid'
import {type RefObject, useEffect, useRef} from 'react'
import {dispatch} from '../../core/appModel'
import {keyboardSwitch} from '../../core/bridge'
import {useConversation} from '../conversation/useChat'

const CONTAINER_EVENT = 'SBRNContainerStateChangeEventOn'

/** Hears what the host tells of network, app and container. Gives whether the container lies behind another. */
export function useHostSignals(): RefObject<boolean> {
  const {setOnline} = useConversation()
  const isPaused = useRef(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  useHostEvent('NATIVE_NOTICE', payload => {
    const {action, userInfo} = readPayload(payload)
    if (action === 'netStateChange') setOnline(Number(readPayload(userInfo).netIsConnected) !== 0)
  })
  useHostEvent('MVApplicationStateChange', payload => {
    if (isAndroid() || !isMainland()) return
    const {state} = readPayload(payload)
    dispatch.app.update({appPageState: String(state || 'MVBecomeActiveNotification')})
  })
  useHostEvent('SBRNContainerOnStateChange', payload => {
    const {moduleName, state} = readPayload(payload)
    if (!isAndroid() || moduleName !== 'MVAgentPage') return
    if (state === `${CONTAINER_EVENT}Pause`) isPaused.current = true
    if (state !== `${CONTAINER_EVENT}Resume`) return
    isPaused.current = false
    clearTimeout(timer.current)
    // The host sets its own keyboard handling while it brings the container back.
    timer.current = setTimeout(() => keyboardSwitch(false).catch(reportError), 1500)
  })
  return isPaused
}
