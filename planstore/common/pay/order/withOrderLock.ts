import type {Container} from '../../../core/containers'
import {withContainerLock} from '../../buying/withContainerLock'

/** Time in milliseconds from the request for the payment page until the container is unlocked. */
const UNLOCK_TIMEOUT_MS = 10_000

/**
 * Runs a purchase with the container locked, so that no other one can start, and with an overlay that blocks all input.
 * Both end with `work`, or earlier if `work` calls `onPaymentOpens`, right before it requests the payment page: the
 * overlay then closes at once, and the lock ends after a timeout, as the host app may never respond.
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
