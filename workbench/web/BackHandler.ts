import {NativeModules} from 'react-native-web'

type Listener = () => boolean | null | undefined

// Plug-ins and bundled libraries load separate copies of this file, so keep listeners in the shared `NativeModules`.
const modules: {backListeners?: Set<Listener>} = NativeModules
modules.backListeners ??= new Set()
const listeners = modules.backListeners

/** Back button of the phone, which react-native-web doesn't support. */
export const BackHandler = {
  addEventListener(_event: string, listener: Listener) {
    listeners.add(listener)
    return {remove: () => void listeners.delete(listener)}
  },
  exitApp() {},
}

/** Sends a back press to the open dialog, or else to the listeners, newest first. Returns false if none handled it. */
export function pressBack(): boolean {
  const hasOpenDialog = document.querySelector('[aria-modal=true]') !== null
  if (hasOpenDialog) {
    // react-native-web closes the topmost modal on Escape.
    document.dispatchEvent(new KeyboardEvent('keyup', {key: 'Escape', bubbles: true}))
    return true
  }
  return [...listeners].reverse().some(listener => listener())
}
