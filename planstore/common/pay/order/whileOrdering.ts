import type {Container} from '../../../core/containers'
import {oneAtATime} from '../../buying/oneAtATime'

/**
 * From a tap until the provider's page is asked for, which `work` tells by its argument, a purchase has its container for
 * itself: Back does nothing, and neither another purchase nor another offer opens.
 */
export const whileOrdering = (container: Container, work: (opening: () => void) => Promise<unknown>) =>
  oneAtATime(container, async end => {
    const cover = container.dialogs.ordering
    let isCovered = true
    function opening() {
      if (isCovered) cover?.close()
      isCovered = false
      end()
    }
    cover?.open()
    try {
      await work(opening)
    } finally {
      opening()
    }
  })
