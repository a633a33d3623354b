import {
  buildPageQuery,
  fetchOrders,
  getHostCalls,
  getOverlayRoot,
  getRequests,
  press,
  pressHostButton,
  text,
  waitForText,
} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

const camera = (deviceId: string) => ({deviceId, channelId: '0', productId: 'p-camera', enter_from: 'test'})

test.each([
  ['android', 'paypal_Enter', 'Approve', {strategyId: 541, orderNo: '9041', ...camera('c21')}],
  ['ios', 'payType6', 'Buy', {strategyId: 542, orderNo: '9042', ...camera('c23')}],
])('sells and changes plans in the partner edition, charging each only once (%s)', async (system, way, yes, plan) => {
  const settings = `&edition=partner&system=${system}`
  const {page, root} = await openPhone(buildPageQuery('protect-rn/vipStrategyGoods', camera('c1'), settings))
  const shop = await root('vipStrategyGoods')
  const buy = async (place = shop) => {
    await press(place.getByTestId(way))
    await press(text(getOverlayRoot(page), 'Agree and Continue'))
    await pressHostButton(page, yes)
  }
  await waitForText(shop, 'Annual plan')
  await buy()
  await waitForText(shop, 'Purchase Successful')

  const change = {routeName: 'vipStrategyGoodsModify', ...plan}
  await page.evaluate(change => phone.open('protect-rn', 'vipStrategyIndex', change), change)
  const changing = await root('vipStrategyIndex')
  await changing.getByRole('tab', {name: 'Pro'}).click()
  await waitForText(changing, 'Total:')
  await buy(changing)
  await waitForText(changing, /Modified Successfully|Old plan:/)
  expect(await fetchOrders(page)).toMatchObject([{charges: 1}, {charges: 1}])
  expect(await getRequests(page, 'strategy.order.CreateOrder')).toHaveLength(2)
})

test('opens the terms from the shop in an OEM edition', async () => {
  const settings = '&edition=taxes&system=android'
  const {page, root} = await openPhone(buildPageQuery('protect-rn/vipStrategyGoods', camera('c1'), settings))
  const shop = await root('vipStrategyGoods')
  await shop.locator('[id$="toTerms_f5ad1e"]').click()
  await expect.poll(() => getHostCalls(page, 'common/webview')).toMatchObject([{url: expect.stringContaining('http')}])
})
