import {
  buildPageQuery,
  button,
  getOverlayRoot,
  pressHostButton,
  text,
  waitForText,
} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

const camera = (deviceId: string) => ({deviceId, channelId: '0', productId: 'p-camera', enter_from: 'test'})
const first = (name: string, ext: object, settings = '') => buildPageQuery(`protect-rn/${name}`, ext, settings)

test.each([
  ['vipStrategyOrderDetail', 'VasOrderDetail'],
  ['vipStrategyOrderList', 'VasOrderList'],
])('%s opens the page of the order plug-in instead of a screen of its own', async (name, page) => {
  const opened = await openPhone(first(name, {orderNo: '9001'}))
  await waitForText(opened.page, page)
  await waitForText(opened.page, '"orderNo": "9001"')
  expect(await opened.page.evaluate(name => phone.containers().some(({component}) => component === name), name)).toBe(
    false,
  )
})

test('keeps the dialogs of two open containers separate', async () => {
  const {page, root} = await openPhone(first('vipStrategyGoods', camera('c1'), '&system=android'))
  const below = await root('vipStrategyGoods')
  const terms = text(getOverlayRoot(page), 'Agree and Continue')
  await below.getByTestId('paypal_Enter').click()
  await terms.waitFor()

  await page.evaluate(ext => phone.open('protect-rn', 'vipStrategyIndex', ext), camera('c2'))
  await (await root('vipStrategyIndex')).waitFor()
  await expect.poll(() => terms.count()).toBe(0)
  await page.evaluate(() => phone.back())
  await terms.waitFor()
  await text(getOverlayRoot(page), 'Disagree').click()
  await expect.poll(() => terms.count()).toBe(0)
  expect(await below.getByText('Annual plan').isVisible()).toBe(true)
})

test("asks a signed-out user to sign in before the plan store opens, and closes it if they don't", async () => {
  const {page, root} = await openPhone(first('vipStrategyGoods', camera('c1'), '&system=android&signedIn=0'))
  await text(page, 'Sign in').waitFor()
  expect(await page.evaluate(() => phone.requests().length)).toBe(0)
  await pressHostButton(page, 'Sign in as Robin')
  await (await root('vipStrategyGoods')).getByText('Annual plan').waitFor()

  await page.evaluate(() => phone.set({signedIn: false}))
  await page.evaluate(ext => phone.open('protect-rn', 'vipStrategyIndex', ext), camera('c1'))
  await text(page, 'Sign in').waitFor()
  await button(page, 'Close').last().click()
  await expect
    .poll(() => page.evaluate(() => phone.containers().map(({component}) => component)))
    .not.toContain('vipStrategyIndex')
})
