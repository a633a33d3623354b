import type {Container} from '../../../core/containers'
import {oneAtATime} from '../../buying/oneAtATime'

/** A host that stays silent must not keep the container for ever. */
const PATIENCE = 10_000

/**
 * From a tap until the provider's page is there, a purchase has its container for itself: neither another purchase nor another
 * offer opens, from a sheet either. Until that page is asked for, which `work` tells by its argument, Back does nothing.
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
