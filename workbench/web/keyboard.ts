import {DeviceEventEmitter} from 'react-native-web'
import type {Phone} from '../host/createPhone'

const HEIGHT = 300
const isTextField = (element: EventTarget | null) =>
  element instanceof HTMLElement && element.matches('textarea, input:not([type=checkbox], [type=range])')

/** Replaces react-native-web's version, which never reports a keyboard. `simulateKeyboard` emits the events. */
export const Keyboard = {
  addListener: (event: string, listener: (change: object) => void) => DeviceEventEmitter.addListener(event, listener),
  isVisible: () => isTextField(document.activeElement),
  dismiss: () => (document.activeElement as HTMLElement | null)?.blur(),
}

/** Shows a simulated keyboard while a text field is focused, if the settings enable it, and emits keyboard events. */
export function simulateKeyboard(phone: Phone) {
  const keyboard = document.createElement('div')
  keyboard.className = 'keyboard'
  keyboard.style.height = `${HEIGHT}px`
  const emitChange = (change: 'Show' | 'Hide') => {
    const height = change === 'Show' ? HEIGHT : 0
    const endCoordinates = {height, width: innerWidth, screenX: 0, screenY: innerHeight - height}
    for (const when of ['Will', 'Did']) {
      DeviceEventEmitter.emit(`keyboard${when}${change}`, {duration: 250, easing: 'keyboard', endCoordinates})
    }
  }
  addEventListener('focusin', ({target}) => {
    if (!phone.state.settings.keyboard || !isTextField(target) || keyboard.isConnected) return
    document.body.append(keyboard)
    emitChange('Show')
  })
  // On a phone, pressing a button doesn't take the focus from a text field, so keep it there.
  addEventListener('mousedown', event => {
    if (keyboard.isConnected && (event.target as Element).closest('[role=button]')) event.preventDefault()
  })
  addEventListener('focusout', ({relatedTarget}) => {
    if (!keyboard.isConnected || isTextField(relatedTarget)) return
    keyboard.remove()
    emitChange('Hide')
  })
}
