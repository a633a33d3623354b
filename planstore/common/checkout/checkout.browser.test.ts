import type {PhoneHandle} from '@app/workbench/page/workbench'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Locator, Page} from 'playwright-core'
import {expect, test} from 'vitest'

declare const phone: PhoneHandle

const camera = {deviceId: 'c1', channelId: '0', productId: 'p-camera', enter_from: 'test'}

async function openShop(system: 'android' | 'ios') {
  const ext = encodeURIComponent(JSON.stringify(camera))
  const opened = await openPhone(`?open=protect-rn/vipStrategyGoods&system=${system}&ext=${ext}`)
  const shop = await opened.root('vipStrategyGoods')
  await shop.getByText('Annual plan').waitFor()
  await shop.locator('[id$="_baf469"]').first().waitFor()
  return {...opened, shop, above: opened.page.frameLocator('iframe').first().locator('body')}
}
const ledger = (page: Page) => page.evaluate(async () => (await phone.ledger()).orders)
const refuse = (page: Page, code: number, data = {}) =>
  page.evaluate(next => phone.cloud({next: {method: 'strategy.order.CreateOrder', ...next}}), {code, data})
const press = (root: Locator, text: string) => root.getByText(text, {exact: true}).last().click()
/** A button counts two quick presses as one. */
async function pay(button: Locator) {
  await button.page().waitForTimeout(800)
  await button.click()
}
/** What the host itself shows: a store's page. */
const choose = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).click()

test('a plan is paid after its terms have been accepted, once, however often the user taps', async () => {
  const {page, shop, above} = await openShop('android')
  const paypal = shop.getByTestId('paypal_Enter')
  await paypal.click()
  await press(above, 'Disagree')
  await expect.poll(() => above.getByText('Disagree').count()).toBe(0)
  expect(await ledger(page)).toEqual([])

  await pay(paypal)
  await above.getByText('Agree and Continue', {exact: true}).dblclick()
  await choose(page, 'Approve')
  // The payment returns to a page of its own, which hands its result over to the shop.
  await shop.getByText('Purchase Successfully').waitFor()
  expect(await ledger(page)).toMatchObject([{cents: 499, charges: 1}])
  await expect.poll(() => page.evaluate(() => phone.containers.length)).toBe(1)
})

test('a refused order says why, and leads on', async () => {
  const {page, shop, above} = await openShop('android')
  const paypal = shop.getByTestId('paypal_Enter')
  await shop.getByRole('checkbox').click()

  await refuse(page, 13404, {orderNo: '9001'})
  await pay(paypal)
  await press(above, 'View details')
  await page.getByText('"orderNo": "9001"').waitFor()
  await page.evaluate(() => phone.back())

  await refuse(page, 13408)
  await pay(paypal)
  await page.getByText('VasOrderList').first().waitFor()
  await page.evaluate(() => phone.back())

  await refuse(page, 13405)
  await pay(paypal)
  await above.getByText('Purchase failed, product has expired').waitFor()
  await press(above, 'OK')

  await refuse(page, 13551, {strategyId: 501})
  await pay(paypal)
  await press(above, 'View details')
  await expect.poll(() => shop.getByText('Annual plan').isVisible()).toBe(false)
  expect(await ledger(page)).toEqual([])
})

test('on an iPhone the App Store sells, at the price that it signed', async () => {
  const {page, shop, above} = await openShop('ios')
  await press(shop, 'Plus')
  await shop.locator('[id$="increaseNumber_287f1d"]').click()
  await press(shop, 'Annual plan')
  await press(shop, 'Subscribe')
  await press(above, 'Agree and Continue')
  await choose(page, 'Buy')
  await shop.getByText('Purchase Successfully').waitFor()
  expect(await ledger(page)).toMatchObject([{charges: 1}])
  const bought = await page.evaluate(() => phone.calls.find(({path}) => path === 'pay/action')?.params)
  expect(bought).toMatchObject({offerInfo: {offerCode: expect.any(String)}})
})

test('on an iPhone a running plan with too few cameras leads to its upgrade', async () => {
  const {page, shop, above} = await openShop('ios')
  await shop.getByRole('checkbox').click()
  await refuse(page, 13551)
  await press(shop, 'Subscribe')
  await above.getByText(/upgrade/i).waitFor()
  await press(above, 'View details')
  await shop.getByText('Upgrade Your Plan').first().waitFor()
  expect(await ledger(page)).toEqual([])
})
