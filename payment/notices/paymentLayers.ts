import type {ModalHandle} from '../core/types'

/** Dialogs and overlays that a `PaymentProvider` can show on its screen. */
export interface PaymentLayers extends ModalHandle {
  /**
   * Covers the screen during an App Store purchase until the returned function is called. `onLeave` is called when the
   * user leaves the screen.
   */
  cover(onLeave: () => void): () => void
}

const handles: PaymentLayers[] = []

/** Layers of the last mounted `PaymentProvider`, or null if there is none. Don't keep a copy, because it changes. */
export let GlobalModalContext: PaymentLayers | null = null

/**
 * Makes a provider's layers the current ones. The returned function removes them, which brings back those of the
 * provider mounted before.
 */
export function registerPaymentLayers(handle: PaymentLayers): () => void {
  handles.push(handle)
  GlobalModalContext = handle
  return () => {
    handles.splice(handles.lastIndexOf(handle), 1)
    GlobalModalContext = handles.at(-1) ?? null
  }
}
