import type {PhoneHandle} from '@app/workbench/page/workbench'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Locator, Page} from 'playwright-core'
import {expect, test} from 'vitest'

declare const phone: PhoneHandle

const says = (root: Locator, text: string | RegExp) => root.getByText(text).first().waitFor()
/** Sheets and messages lie outside the page that they belong to. */
const body = (page: Page) => page.frameLocator('iframe').last().locator('body')
const USE = '[id="GiftCard_pupup_ok_b79a8b"]'

async function redeem(phonePage: Awaited<ReturnType<typeof openPhone>>, number: string, deviceId?: string) {
  const {page, root} = phonePage
  await page.evaluate(ext => void phone.open('protect-rn', 'vipStrategyIndex', ext), {
    routeName: 'vipStrategyGift',
    ...(deviceId && {deviceId, channelId: '0', productId: 'p-camera'}),
  })
  const screen = await root('vipStrategyIndex')
  await screen.getByPlaceholder('Enter the code').fill(number)
  await screen.locator('[id="GiftCard_ok_7aa884"]').click()
  return screen
}

test('a gift card becomes a plan once', async () => {
  const opened = await openPhone('?')
  const {page, expectNoErrors} = opened
  const screen = await redeem(opened, 'gift-0001', 'c25')
  await says(body(page), 'Monthly plan')
  await body(page).locator(USE).dblclick()
  await screen.getByPlaceholder('Enter the code').waitFor({state: 'detached'})
  await says(screen, 'Monthly plan')
  const used = () => phone.requests.filter(entry => JSON.stringify(entry).includes('NewCardConsume')).length
  expect(await page.evaluate(used)).toBe(1)
  await expectNoErrors()

  await page.evaluate(() => {
    for (const {key} of phone.containers) phone.close(key)
  })
  await redeem(opened, 'GIFT0001', 'c25')
  await says(body(page), 'This gift card is already linked to your account.')
})

test('a point card must cover all lenses of the camera', async () => {
  const opened = await openPhone('?')
  await redeem(opened, 'POINT0002', 'c5')
  await says(body(opened.page), 'This card does not cover all lenses of this camera.')
})

test('a camera with unlimited mobile data takes no card', async () => {
  const opened = await openPhone('?')
  await redeem(opened, 'GIFT0001', 'c30')
  await body(opened.page).locator('[id="vipStrategy_UnlimitedFlowModal_b394e9"]').click()
  expect(await opened.page.evaluate(() => JSON.stringify(phone.requests).includes('NewCardInfoGet'))).toBe(false)
})

test('without a camera the user picks some next', async () => {
  const opened = await openPhone('?')
  const screen = await redeem(opened, 'GIFT0001')
  await body(opened.page).locator(USE).click()
  await screen.getByPlaceholder('Enter the code').waitFor({state: 'detached'})
})

test('a gifted plan leads to the cameras', async () => {
  const {page, root} = await openPhone('?')
  await page.evaluate(() => void phone.open('protect-rn', 'vipStrategyGiftStrategy', {strategyId: 545}))
  const screen = await root('vipStrategyGiftStrategy')
  await screen.locator('[id="vipStrategyGiftStrategy_activate_8f388a"]').click()
  await says(screen, /Link Cameras/)
})
