import type {Container} from '../../../core/containers'
import {withContainerLock} from '../../buying/withContainerLock'

/** Time in milliseconds after which the container is unlocked, even if the host app hasn't opened the payment page. */
const UNLOCK_TIMEOUT_MS = 10_000

/**
 * Runs a purchase with the container locked, so that no other one can start until the payment page has opened. The
 * screen accepts no input until `work` calls `onPaymentOpens`, right before it requests that page.
 */
export const withOrderLock = (container: Container, work: (onPaymentOpens: () => void) => Promise<unknown>) =>
  withContainerLock(container, async unlock => {
    const overlay = container.dialogs.ordering
    let isOverlayOpen = true
    function closeOverlay() {
      if (isOverlayOpen) overlay?.close()
      isOverlayOpen = false
    }
    function onPaymentOpens() {
      closeOverlay()
      setTimeout(unlock, UNLOCK_TIMEOUT_MS)
    }

    overlay?.open()
    try {
      await work(onPaymentOpens)
    } finally {
      closeOverlay()
    }
  })
