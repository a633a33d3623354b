import {expect} from 'vitest'
import {button} from '../browserHelpers'
import type {Step} from './types'

/** Swipes the row with this text aside, and presses "Delete" behind it. */
export const swipeToDelete =
  (words: string): Step =>
  async (page, screen) => {
    const {x, y} =
      (await screen.getByText(words, {exact: true}).boundingBox()) ?? expect.fail(`"${words}" is not visible`)
    await page.mouse.move(x + 100, y)
    await page.mouse.down()
    await page.mouse.move(x, y, {steps: 5})
    await page.mouse.up()
    await button(screen, 'Delete').click()
  }
