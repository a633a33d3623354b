import {parseHostPayload, useHostEvent} from '@app/runtime/bridge/hostEvents'
import {isMainland} from '@app/runtime/edition/edition'
import {isAndroid} from '@app/runtime/phone/isAndroid'
import {useResume} from '@app/runtime/plugin/useResume'
import {useDelayedCall} from '@app/runtime/screen/useDelayedCall'
import {dispatch} from '../../core/appModel'
import {keyboardSwitch} from '../../core/bridge'
import {useConversation} from '../conversation/useChat'

/** Handles the host's events about the network, the app state and the container. */
export function useHostSignals(): void {
  const {setOnline} = useConversation()
  const takeOverKeyboardLater = useDelayedCall(() => void keyboardSwitch(false))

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
    // The host applies its own keyboard handling while it resumes the container, so turn it off only afterwards.
    if (isAndroid()) takeOverKeyboardLater(1500)
  })
}
