import type {Container} from '../../../core/containers'
import {oneAtATime} from '../../buying/oneAtATime'

/** Time in milliseconds after which the container is unlocked, even if the host app doesn't respond. */
const PATIENCE = 10_000

/**
 * Locks the container from the tap until the payment page has opened, so that no other purchase or offer can be
 * started, not even from a sheet. The back button is disabled until the payment page is requested, which `work` signals
 * by calling its argument.
 */
export const whileOrdering = (container: Container, work: (opening: () => void) => Promise<unknown>) =>
  oneAtATime(container, async end => {
    const cover = container.dialogs.ordering
    let isCovered = true
    function uncover() {
      if (isCovered) cover?.close()
      isCovered = false
    }
    cover?.open()
    try {
      await work(() => {
        uncover()
        setTimeout(end, PATIENCE)
      })
    } finally {
      uncover()
    }
  })
