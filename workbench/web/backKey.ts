import {NativeModules} from 'react-native-web'

type Listener = () => boolean | null | undefined

// Plug-ins and libraries each have a copy of this file; the record of native modules is one for both.
const modules: {backListeners?: Set<Listener>} = NativeModules
modules.backListeners ??= new Set()
const listeners = modules.backListeners

/** The phone's back key, which react-native-web leaves out. */
export const BackHandler = {
  addEventListener(_event: string, listener: Listener) {
    listeners.add(listener)
    return {remove: () => void listeners.delete(listener)}
  },
  exitApp() {},
}

/** Asks a dialog over the page, then the newest listener first; false when none took the key. */
export function pressBack(): boolean {
  if (!document.querySelector('[aria-modal=true]')) return [...listeners].reverse().some(listener => listener())
  // react-native-web gives this key to the uppermost dialog.
  document.dispatchEvent(new KeyboardEvent('keyup', {key: 'Escape', bubbles: true}))
  return true
}
