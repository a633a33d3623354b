import type {Page} from 'playwright-core'
import {expect} from 'vitest'
import type {SearchRoot} from './browserHelpers'

/** Long-presses a row until it can be dragged, and drops it at another row. */
export async function dragRow(page: Page, place: SearchRoot, rowText: string, targetRowText: string): Promise<void> {
  const row = (text: string) => place.getByText(text, {exact: true}).last()
  async function getRowBox(text: string) {
    const box = await row(text).boundingBox()
    if (!box) throw new Error(`"${text}" is not visible`)
    return box
  }
  await row(rowText).evaluate(element => element.scrollIntoView({block: 'center'}))
  let tries = 0
  // Rows that have just appeared are still moving and can't be dragged yet. Each try waits longer, for slow machines.
  const pickUpRow = async () => {
    await page.mouse.up()
    const {x, y} = await getRowBox(rowText)
    await page.mouse.move(x + 20, y + 5)
    await page.mouse.down()
    return place
      .getByTestId('dragged')
      .waitFor({timeout: 1000 * ++tries})
      .then(() => true)
      .catch(() => false)
  }
  await expect.poll(pickUpRow).toBe(true)
  const start = await getRowBox(rowText)
  const target = await getRowBox(targetRowText)
  await page.mouse.move(start.x + 20, target.y - 20, {steps: 10})
  await page.mouse.up()
  await place.getByTestId('dragged').waitFor({state: 'detached'})
}
