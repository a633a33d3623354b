import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {button, press, text, waitForText} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

const SHOP = 'vipStrategyGoods'
/** Component that opens the plan hub. */
const HUB = 'vipStrategyIndex'

test.each([
  ['vipStrategyOrderDetail', 'VasOrderDetail'],
  ['vipStrategyOrderList', 'VasOrderList'],
])('%s opens %s of the order plug-in instead of a screen of its own', async (component, orderPage) => {
  const phone = await openPhone()
  const {orderNo} = samplePlans.forFourCameras
  await phone.launch('planstore', component, {orderNo})
  await waitForText(phone.page, `"orderNo": "${orderNo}"`)
  await expect.poll(phone.containers).toMatchObject([{component: orderPage}])
})

test('keeps the dialogs of two open containers separate', async () => {
  // On iOS, the shop has no PayPal button.
  const phone = await openPhone({system: 'android'})
  const shop = await phone.open('planstore', SHOP, sampleCameras.withoutPlan)
  const terms = text(shop, 'Agree and Continue')
  await press(button(shop, 'PayPal'))
  await terms.waitFor()

  await phone.open('planstore', HUB)
  await terms.waitFor({state: 'detached'})
  await phone.back()
  await terms.waitFor()
  await press(button(shop, 'Disagree'))
  await terms.waitFor({state: 'detached'})
  await waitForText(shop, 'Annual plan')
})

test('asks a signed-out user to sign in before the plan store opens', async () => {
  const phone = await openPhone({signedIn: false})
  await phone.launch('planstore', SHOP, sampleCameras.withoutPlan)
  await text(phone.page, 'Sign in').waitFor()
  expect(await phone.requests()).toEqual([])
  await phone.choose('Sign in as Robin')
  await waitForText(await phone.screen(SHOP), 'Annual plan')
})

test('closes only the new container if a signed-out user closes the sign-in page', async () => {
  const phone = await openPhone()
  await phone.open('planstore', SHOP, sampleCameras.withoutPlan)
  await phone.set({signedIn: false})
  await phone.launch('planstore', HUB, {})
  await phone.choose('Close')
  await expect.poll(phone.containers).toMatchObject([{component: SHOP}])
})
