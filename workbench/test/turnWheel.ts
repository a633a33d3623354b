import type {Locator} from 'playwright-core'
import {expect} from 'vitest'

/** Turns a number wheel to a row with this value. An endless wheel has several. */
export async function turnWheel(wheel: Locator, value: number) {
  await wheel.evaluate((element, value) => {
    const {ariaValueNow: currentRow, ariaValueMax: lastRow, ariaValueText: currentValue} = element
    const row = Number(currentRow) + value - Number(currentValue)
    element.scrollTop = (row * (element.scrollHeight - element.clientHeight)) / Number(lastRow)
  }, value)
  await expect.poll(async () => Number(await wheel.getAttribute('aria-valuetext'))).toBe(value)
}
