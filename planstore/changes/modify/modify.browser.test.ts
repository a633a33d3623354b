import type {PhoneHandle} from '@app/workbench/page/workbench'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Locator, Page} from 'playwright-core'
import {expect, test} from 'vitest'

declare const phone: PhoneHandle

const camera = (deviceId: string) => ({deviceId, channelId: '0', productId: 'p-camera'})

async function openChange(plan: object, system: 'android' | 'ios' = 'android') {
  const ext = encodeURIComponent(JSON.stringify({routeName: 'vipStrategyGoodsModify', ...plan}))
  const opened = await openPhone(`?open=protect-rn/vipStrategyIndex&system=${system}&ext=${ext}`)
  const shop = await opened.root('vipStrategyIndex')
  await says(shop, 'Total:')
  return {...opened, shop, above: opened.page.frameLocator('iframe').first().locator('body')}
}
const plan541 = {strategyId: 541, orderNo: '9041', deviceList: [camera('c21'), camera('c22')]}

const says = (root: Locator, text: string | RegExp) => root.getByText(text).first().waitFor()
const ledger = (page: Page) => page.evaluate(async () => (await phone.ledger()).orders)
const sent = (page: Page, name: string) =>
  page.evaluate(name => phone.requests.filter(({method}) => method === name).map(({data}) => data), name)
/** What the host itself shows: a store's page. */
const choose = (page: Page, name: string) => page.getByRole('button', {name, exact: true}).click()

test('a dearer plan costs its price less what is left of the old one, and that is paid once', async () => {
  const {page, shop, above} = await openChange(plan541)
  const paypal = shop.getByTestId('paypal_Enter')
  // The page opens with the plan that the user has.
  await says(shop, /^US\$\s*85.04/)
  await paypal.click({force: true})
  expect(await above.getByText('Agree and Continue').count()).toBe(0)

  await shop.getByRole('tab', {name: 'Pro'}).click()
  await says(shop, /^US\$\s*157.04/)
  await shop.getByText('Compare Plans').click()
  await says(above, 'Continuous recording')
  await above.getByTestId('popup_close').click()

  await paypal.click()
  await above.getByText('Agree and Continue', {exact: true}).click()
  await choose(page, 'Approve')
  await says(shop, 'Modify Successfully')
  expect(await ledger(page)).toMatchObject([{cents: 15_704, charges: 1, changes: '541', state: 'delivered'}])
})

test('a cheaper plan is submitted, and nothing is paid', async () => {
  const {page, shop, above} = await openChange(plan541)
  await shop.getByRole('tab', {name: 'Basic'}).click()
  await shop.getByText('Submit', {exact: true}).click()
  await above.getByText('Agree and Continue', {exact: true}).click()
  await says(shop, 'Modify Successfully')
  expect(await shop.getByText('US$').filter({visible: true}).count()).toBe(0)
  expect(await sent(page, 'strategy.order.OrderDowngrade')).toMatchObject([{orderNo: '9041'}])
  expect(await ledger(page)).toEqual([])
})

test('a plan of the App Store is changed there, at the full price', async () => {
  const {page, shop, above} = await openChange({strategyId: 542, orderNo: '9042', ...camera('c23')}, 'ios')
  await shop.getByRole('tab', {name: 'Basic'}).click()
  await says(shop, /^US\$\s*4.99/)
  await shop.getByTestId('payType6').click()
  await above.getByText('Agree and Continue', {exact: true}).click()
  await choose(page, 'Buy')
  await says(shop, 'Old plan:')
  expect(await sent(page, 'strategy.order.CreateOrder')).toMatchObject([{operateNo: '9042', appleFlag: 1}])
  expect(await ledger(page)).toMatchObject([{cents: 499, charges: 1}])
})
