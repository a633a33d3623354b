import type {ModalHandle} from '../core/types'

/** Dialogs and overlays that a `PaymentProvider` can show on its screen. */
export interface PaymentLayers extends ModalHandle {
  /**
   * Covers the screen during an App Store purchase until the returned function is called. `onLeave` is called when the
   * user leaves the screen.
   */
  cover(onLeave: () => void): () => void
}

/** Layers of all mounted providers, in the order in which they were mounted. */
const mountedLayers: PaymentLayers[] = []

/** Returns the layers of the last mounted `PaymentProvider`, if any. Call it each time, because they change. */
export const getPaymentLayers = (): PaymentLayers | undefined => mountedLayers.at(-1)

/**
 * Makes a provider's layers the current ones. The returned function removes them, which brings back those of the
 * provider mounted before.
 */
export function registerPaymentLayers(layers: PaymentLayers): () => void {
  mountedLayers.push(layers)
  return () => {
    mountedLayers.splice(mountedLayers.lastIndexOf(layers), 1)
  }
}
