/*
 * Runs whole purchases on a simulated phone. The first test buys a plan and then changes another
 * to Pro in the partner edition, once per payment method, and counts orders and charges at the
 * end. The second follows the link to the terms in an OEM edition.
 */
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {button, press, text, waitForText} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Locator} from 'playwright-core'
import {expect, test} from 'vitest'

const paypal = {
  system: 'android',
  payButton: 'PayPal',
  approveButton: 'Approve',
  plan: samplePlans.paidByPaypal,
  camera: sampleCameras.withPaypalPlan,
} as const
const appStore = {
  system: 'ios',
  payButton: 'Subscribe',
  approveButton: 'Buy',
  plan: samplePlans.plusInAppStore,
  camera: sampleCameras.withPlusAppStorePlan,
} as const

// For this partner, `payment/` has separate server methods, but plans are paid for as in the international edition.
test.each([
  ['PayPal', paypal],
  ['the App Store', appStore],
])('sells and changes plans in the partner edition, charging each only once (%s)', async (_name, payment) => {
  const {system, payButton, approveButton, plan, camera} = payment
  const phone = await openPhone({edition: 'partner', system})
  // The order of steps is fixed: pay button, consent to the terms, then approval. The approval is
  // chosen on the phone, not on the plan store's screen.
  async function pay(screen: Locator) {
    await press(button(screen, payButton))
    await press(button(screen, 'Agree and Continue'))
    await phone.choose(approveButton)
  }
  async function buyPlan() {
    const shop = await phone.open('planstore', 'vipStrategyGoods', sampleCameras.withoutPlan)
    await waitForText(shop, 'Annual plan')
    await pay(shop)
    await waitForText(shop, 'Purchase Successful')
  }
  async function changePlanToPro() {
    // The change applies to a sample plan that belongs to the payment method under test, not to
    // the plan just bought.
    const planChange = {routeName: 'vipStrategyGoodsModify', strategyId: plan.id, orderNo: plan.orderNo, ...camera}
    const modification = await phone.open('planstore', 'vipStrategyIndex', planChange)
    await press(modification.getByRole('tab', {name: 'Pro'}))
    await waitForText(modification, 'Total:')
    await pay(modification)
    await waitForText(modification, 'Modified Successfully')
  }

  await buyPlan()
  await changePlanToPro()
  // One purchase and one change make exactly two orders with one charge each. Two creation
  // requests show that neither order was sent twice.
  expect(await phone.orders()).toMatchObject([{charges: 1}, {charges: 1}])
  expect(await phone.requests('strategy.order.CreateOrder')).toHaveLength(2)
})

// OEM editions configure their own link to the terms.
test('opens the terms from the shop in an OEM edition', async () => {
  const oemEditionWithShop = 'taxes'
  const phone = await openPhone({edition: oemEditionWithShop, system: 'android'})
  const shop = await phone.open('planstore', 'vipStrategyGoods', sampleCameras.withoutPlan)
  await press(text(shop, /Service Terms/))
  // The web view may be called after the press has resolved, so the check is repeated until the
  // call appears.
  await expect
    .poll(() => phone.calls('common/webview'))
    .toMatchObject([{params: {url: expect.stringContaining('http')}}])
})
