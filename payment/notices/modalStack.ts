import type {ModalHandle} from '../core/types'

/** What a provider shows for the payments of its page. */
export interface PaymentLayers extends ModalHandle {
  /** Covers the page while the App Store has a purchase, until the returned function is called. `onLeave`: the user has left. */
  cover(onLeave: () => void): () => void
}

const handles: PaymentLayers[] = []

/** The layers of the provider that was mounted last and still stands; null without one. Read it at the call. */
export let GlobalModalContext: PaymentLayers | null = null

/** Puts a provider in charge until the function that comes back is called; then the one before it is again. */
export function takeCharge(handle: PaymentLayers): () => void {
  handles.push(handle)
  GlobalModalContext = handle
  return () => {
    handles.splice(handles.lastIndexOf(handle), 1)
    GlobalModalContext = handles.at(-1) ?? null
  }
}
