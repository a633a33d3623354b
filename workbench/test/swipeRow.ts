import type {Locator, Page} from 'playwright-core'
import {expect} from 'vitest'

/** Swipes a row aside, which reveals its delete button. `row` is any element in the row, such as its text. */
export async function swipeRow(page: Page, row: Locator): Promise<void> {
  await row.scrollIntoViewIfNeeded()
  const {x, y} = (await row.boundingBox()) ?? expect.fail('The row is not visible')
  await page.mouse.move(x + 100, y)
  await page.mouse.down()
  await page.mouse.move(x, y, {steps: 5})
  await page.mouse.up()
}
