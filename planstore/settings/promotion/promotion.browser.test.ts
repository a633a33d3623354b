import type {PhoneHandle} from '@app/workbench/page/workbench'
import {type OpenPhone, openPhone} from '@app/workbench/test/openPhone'
import type {Locator, Page} from 'playwright-core'
import {expect, test} from 'vitest'

declare const phone: PhoneHandle

const open = (activitId: string) =>
  openPhone(
    `?open=protect-rn/vipStrategyPromotionPage&system=android&ext=${encodeURIComponent(JSON.stringify({activitId}))}`,
  )
const screen = ({root}: OpenPhone) => root('vipStrategyPromotionPage')
const everything = (page: Page) => page.frameLocator('iframe').last()
const ledger = (page: Page) => page.evaluate(async () => (await phone.ledger()).orders)
const press = (within: Locator | ReturnType<typeof everything>, id: string) =>
  within.locator(`[id="${id}"]`).last().click()

test('a promotion sells a plan for the chosen cameras, once', async () => {
  const opened = await open('SPRING')
  const {page, expectNoErrors} = opened
  await press(await screen(opened), 'vipStrategyPromotion_promotionBuy_4skb81')
  const phoneScreen = everything(page)
  const camera = (name: string | RegExp) => phoneScreen.getByRole('checkbox', {name}).click()
  await phoneScreen.locator('[id="VasPayment_by1_1a2ddf"]').last().waitFor()
  // From here on the error log also gets each step of the payment.
  await expectNoErrors()

  await press(phoneScreen, 'VasPayment_by1_1a2ddf')
  await camera(/Camera 5/)
  for (let pages = 0; pages < 4 && !(await phoneScreen.getByText('Camera 38', {exact: true}).count()); pages++) {
    await phoneScreen.getByRole('checkbox').last().scrollIntoViewIfNeeded()
    await page.mouse.wheel(0, 3000)
    await page.waitForTimeout(500)
  }
  await camera('Camera 38')
  await press(phoneScreen, 'vipStrategyPromotion_deviceSave_7b5780')

  await phoneScreen.getByText('3 cameras selected').waitFor()
  // Only one grade is left, so there is none to choose.
  await phoneScreen.getByRole('heading', {name: 'Select Plan'}).waitFor()
  await phoneScreen.getByRole('radio', {name: /Annual plan/}).click()
  await expect.poll(() => phoneScreen.getByTestId('payPrice').innerText()).toMatch(/US\$\s*84/)
  await press(phoneScreen, 'VasPayment_by1_1a2ddf')
  await phoneScreen.getByText('Agree and Continue', {exact: true}).dblclick()
  await page.getByRole('button', {name: 'Approve', exact: true}).click()
  // The page that the payment came back to closes, and the one that sold the plan shows the result.
  // As soon as it knows of the Scene Agent, it thanks and leads there.
  const thanks = phoneScreen.getByText(/Purchase Successfully|Thank you for your purchase/)
  await thanks.filter({visible: true}).first().waitFor({timeout: 60_000})
  await expect.poll(() => ledger(page)).toMatchObject([{goodsId: '185', cents: 8400, charges: 1, state: 'delivered'}])
})

test('without a network the page of last time shows; a promotion that is over says so', async () => {
  const opened = await open('SPRING')
  await (await screen(opened)).getByText('Buy Now').waitFor()
  await opened.page.evaluate(() => phone.set({network: 'none'}))
  await opened.page.evaluate(() => void phone.open('protect-rn', 'vipStrategyPromotionPage', {activitId: 'SPRING'}))
  await (await screen(opened)).getByText('Spring sale').waitFor()

  const over = await open('OVER')
  await (await screen(over)).getByText('Sorry, the promotion has ended').waitFor()
  await over.expectNoErrors()
})
