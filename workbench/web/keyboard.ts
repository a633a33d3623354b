import {DeviceEventEmitter} from 'react-native-web'
import type {Phone} from '../host/createPhone'

const HEIGHT = 300
const isField = (element: EventTarget | null) =>
  element instanceof HTMLElement && element.matches('textarea, input:not([type=checkbox], [type=range])')

/** The phone's keyboard, which react-native-web leaves out. It covers the lower part of the screen. */
export const Keyboard = {
  addListener: (event: string, listener: (change: object) => void) => DeviceEventEmitter.addListener(event, listener),
  isVisible: () => isField(document.activeElement),
  dismiss: () => (document.activeElement as HTMLElement | null)?.blur(),
}

/** Draws a keyboard while a field has the focus, if the phone is set to, and tells the plug-in of it. */
export function showKeyboard(phone: Phone) {
  const keyboard = document.createElement('div')
  keyboard.className = 'keyboard'
  keyboard.style.height = `${HEIGHT}px`
  const tell = (change: 'Show' | 'Hide') => {
    const height = change === 'Show' ? HEIGHT : 0
    const endCoordinates = {height, width: innerWidth, screenX: 0, screenY: innerHeight - height}
    for (const when of ['Will', 'Did']) {
      DeviceEventEmitter.emit(`keyboard${when}${change}`, {duration: 250, easing: 'keyboard', endCoordinates})
    }
  }
  addEventListener('focusin', ({target}) => {
    if (!phone.state.settings.keyboard || !isField(target) || keyboard.isConnected) return
    document.body.append(keyboard)
    tell('Show')
  })
  // A phone's buttons don't take the focus from a text field.
  addEventListener('mousedown', event => {
    if (keyboard.isConnected && (event.target as Element).closest('[role=button]')) event.preventDefault()
  })
  addEventListener('focusout', ({relatedTarget}) => {
    if (!keyboard.isConnected || isField(relatedTarget)) return
    keyboard.remove()
    tell('Hide')
  })
}
