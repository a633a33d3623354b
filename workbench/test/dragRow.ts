import type {Frame, Page} from 'playwright-core'
import {expect} from 'vitest'

/** Holds the row with a text until it is taken up, and drops it on the place of the row with another text. */
export async function dragRow(page: Page, frame: Frame, name: string, place: string): Promise<void> {
  const row = (text: string) => frame.getByText(text, {exact: true}).last()
  await row(name).evaluate(element => element.scrollIntoView({block: 'center'}))
  const [from, to] = [await row(name).boundingBox(), await row(place).boundingBox()]
  if (!from || !to) throw new Error('A row is not on the screen')
  await page.mouse.move(from.x + 20, from.y + 5)
  let tries = 0
  // Rows that have just appeared can't be taken up yet. On a slow machine it takes longer until one is.
  const isTaken = async () => {
    await page.mouse.up()
    await page.mouse.down()
    return frame
      .getByTestId('dragged')
      .waitFor({timeout: 1000 * ++tries})
      .then(() => true)
      .catch(() => false)
  }
  await expect.poll(isTaken).toBe(true)
  for (let step = 1; step <= 10; step++) await page.mouse.move(from.x + 20, from.y + ((to.y - from.y - 20) * step) / 10)
  await page.mouse.up()
  await frame.getByTestId('dragged').waitFor({state: 'detached'})
}
