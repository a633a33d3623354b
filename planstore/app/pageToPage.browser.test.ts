import {
  buildPageQuery,
  button,
  byId,
  fetchOrders,
  getOverlayRoot,
  press,
  pressHostButton,
  pressText,
  text,
  waitForText,
} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Locator, Page} from 'playwright-core'
import {expect, test} from 'vitest'

const CAMERA = 'vipStrategyServiceDetail'
const HUB = 'vipStrategyIndex'

async function payByPaypal(page: Page, store: Locator) {
  await press(store.getByTestId('paypal_Enter'))
  await pressText(getOverlayRoot(page), 'Agree and Continue')
  await pressHostButton(page, 'Approve')
}

test("shows a purchased plan on the camera's screen, turns off its renewal, and links a second camera to it", async () => {
  const camera = {deviceId: 'c1', channelId: '0', productId: '', enter_from: 'test'}
  const {page, root} = await openPhone(buildPageQuery(`protect-rn/${CAMERA}`, camera, '&system=android'))
  const store = await root(CAMERA)
  const sheets = getOverlayRoot(page)
  await pressText(store, 'Subscribe')
  await press(store.locator('[id$="increaseNumber_287f1d"]'))
  await waitForText(store, 'US$8.98')
  await payByPaypal(page, store)
  await waitForText(store, 'Purchase Successful')
  // Decline to give the plan access to encrypted recordings.
  await pressText(sheets, 'Cancel')
  await pressText(store, 'Later')

  await pressText(sheets, 'Skip')
  await pressText(store, 'Monthly plan')
  const renewal = byId(store, 'StrategyDetail_cancelRenew_9a68e8')
  await press(renewal)
  await press(byId(sheets, 'CancelRenew_ok_953b73'))
  await renewal.waitFor({state: 'detached'})
  await pressText(store, 'Manage Cameras')
  await pressText(store, 'Camera 3')
  await press(button(store, 'OK').last())

  // The list loads more plans as the user scrolls, but misses a scroll that happens just as new rows arrive, so scroll
  // repeatedly.
  const plans = byId(store, 'vipStrategyIndex_skip_packagedetails_032c5b')
  const bought = plans.filter({hasText: /Monthly plan.*Days remaining.*Cameras: 2\/2/s})
  await expect
    .poll(async () => {
      for (const row of [plans.first(), plans.last()]) await row.scrollIntoViewIfNeeded()
      return bought.count()
    })
    .toBe(1)
  // Other plans keep their cameras and their renewal.
  await press(plans.first())
  await waitForText(store, 'Front door camera')
  await renewal.waitFor()
  expect(await fetchOrders(page)).toMatchObject([{goods: 'Basic, 1 month, 2 cameras', cents: 898, charges: 1}])
})

test('shows an upgraded plan on its own screen and in the hub', async () => {
  const {page, root} = await openPhone(buildPageQuery(`protect-rn/${HUB}`, undefined, '&system=android'))
  const store = await root(HUB)
  const sheets = getOverlayRoot(page)
  const plans = byId(store, 'vipStrategyServicePlanHub_strategyCardBody_b2544b').filter({hasText: '2/2'})
  const more = byId(store, 'vipStrategyServicePlanHub_loadMoreStrategies_b2774b')
  await press(more)
  await press(plans.filter({hasText: 'Plus'}).first())
  await pressText(store, 'Modify Subscription')
  await press(store.getByRole('tab', {name: 'Pro'}))
  await waitForText(store, /^US\$\s*187.04/)
  await payByPaypal(page, store)
  await waitForText(store, 'Modified Successfully')
  await pressText(sheets, 'Authorize')
  await pressText(store, 'Done')

  await pressText(store, 'Manage Cameras')
  await text(store, 'Camera 13').last().waitFor()
  await press(store.getByTestId('header-back').last())
  await press(store.getByTestId('header-back').last())
  await press(more)
  await plans.filter({hasText: 'Pro'}).waitFor()
  expect(await fetchOrders(page)).toMatchObject([{cents: 18_704, charges: 1, changes: '521'}])
})
