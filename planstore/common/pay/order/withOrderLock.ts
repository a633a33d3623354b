import type {Container} from '../../../core/containers'
import {withContainerLock} from '../../buying/withContainerLock'

/** Time in milliseconds after which the container is unlocked, even if the host app hasn't opened the payment page. */
const UNLOCK_TIMEOUT_MS = 10_000

/**
 * Runs a purchase with the container locked, so that no other one can start until the payment page has opened. The
 * screen accepts no input until `work` calls its argument, right before it requests that page.
 */
export const withOrderLock = (container: Container, work: (onOpen: () => void) => Promise<unknown>) =>
  withContainerLock(container, async release => {
    const overlay = container.dialogs.ordering
    let isCovered = true
    function hideOverlay() {
      if (isCovered) overlay?.close()
      isCovered = false
    }
    overlay?.open()
    try {
      await work(() => {
        hideOverlay()
        setTimeout(release, UNLOCK_TIMEOUT_MS)
      })
    } finally {
      hideOverlay()
    }
  })
