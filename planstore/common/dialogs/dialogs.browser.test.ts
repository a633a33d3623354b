import {button} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Locator} from 'playwright-core'
import {expect, test} from 'vitest'

test('stacks the buttons of a dialog on a small phone instead of breaking a word', async () => {
  const phone = await openPhone({language: 'bg-BG'})
  await phone.page.setViewportSize({width: 320, height: 568})
  // Opens the result of a sample payment, which asks the user to let the plan read encrypted recordings.
  const result = await phone.open('planstore', 'vipStrategyPayResult')
  const cancel = button(result, 'Отказ')
  const authorize = button(result, 'Разрешаване')
  const isCancelBelow = async () => (await getTop(cancel)) > (await getTop(authorize))
  await expect.poll(isCancelBelow).toBe(true)
})

const getTop = async (element: Locator) => (await element.boundingBox())?.y ?? Number.NaN
