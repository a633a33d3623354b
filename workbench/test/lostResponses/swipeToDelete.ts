import {button, text} from '../browserHelpers'
import {swipeRow} from '../swipeRow'
import type {Step} from './types'

/** Swipes the row with this text aside, and presses "Delete" behind it. */
export const swipeToDelete =
  (words: string): Step =>
  async (page, screen) => {
    await swipeRow(page, text(screen, words))
    await button(screen, 'Delete').click()
  }
