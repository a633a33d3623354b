import {byId, getOverlayRoot, press, pressHostButton, pressText, waitForText} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import type {Locator, Page} from 'playwright-core'
import {expect, test} from 'vitest'

const CAMERA = 'vipStrategyServiceDetail'
/** Launch parameters from the host app's device list, which open the screen that suits the camera. */
const fromDeviceList = {enter_from: 'home_device_status_icon'}

async function openCamera(deviceId: string, more = {}, plans = {}) {
  const {page, root} = await openPhone('?system=android')
  await page.evaluate(plans => phone.setPlans(plans), plans)
  const camera = {deviceId, channelId: '0', productId: 'p-camera', ...more}
  await page.evaluate(camera => void phone.open('protect-rn', 'vipStrategyServiceDetail', camera), camera)
  return {page, store: await root(CAMERA), sheets: getOverlayRoot(page)}
}

/** Expects a single tap on the back arrow to return to the host app. */
async function expectBackToClose(page: Page, store: Locator) {
  await press(store.getByTestId('header-back').last())
  await expect.poll(() => page.evaluate(() => phone.containers().length), {timeout: 5000}).toBe(0)
}

test.each([
  ["the camera's screen", {}],
  ["the host app's device list", fromDeviceList],
])('one tap on Back leaves the store after buying a plan from %s', async (_case, more) => {
  const {page, store, sheets} = await openCamera('c1', more)
  if (more !== fromDeviceList) await pressText(store, 'Subscribe')
  await press(store.getByTestId('paypal_Enter'))
  await pressText(sheets, 'Agree and Continue')
  await pressHostButton(page, 'Approve')
  await waitForText(store, 'Purchase Successful')
  await pressText(sheets, 'Cancel')
  await pressText(store, 'View Now')
  await pressText(sheets, 'Skip')
  await expectBackToClose(page, store)
})

test('one tap on Back leaves the store after paying for a trial', async () => {
  const {page, store, sheets} = await openCamera('c24', fromDeviceList)
  await pressText(store, 'Basic')
  await press(byId(store, 'vipStrategyFreeStrategy_activate_8f388a'))
  await press(byId(sheets, 'VasPayment_by1_1a2ddf'))
  await pressText(sheets, 'Agree and Continue')
  await pressHostButton(page, 'Approve')
  await waitForText(store, 'Claimed Successfully')
  await press(byId(sheets, 'vipStrategy_EncryptPermisson_close4_de9acc'))
  await pressText(store, 'Done')
  await pressText(sheets, 'Skip')
  await expectBackToClose(page, store)
})

test('one tap on Back leaves the store after activating an unused plan', async () => {
  const {page, store, sheets} = await openCamera('c7', fromDeviceList, {unusedPlans: true})
  await press(byId(sheets, 'vipStrategyServiceDetail_unusedTip_enable_57197b'))
  await press(byId(store, 'UnusedStrategy_selected_693c07').nth(2))
  await press(byId(store, 'UnusedStrategy_enable_4137de'))
  await press(byId(sheets, 'UnusedStrategy_enabledialog_ok_352878'))
  await pressText(sheets, 'Skip')
  // Dismiss the reminder that another unused plan renews automatically.
  await press(byId(sheets, 'vipStrategyMyServiceDetail_ApplePayRenewRemindModalCancel_fd7b82'))
  await expectBackToClose(page, store)
})

test('one tap on Back leaves the store after linking the first cameras to a plan, which then counts as in use', async () => {
  const {page, root} = await openPhone('?system=android')
  await page.evaluate(() => phone.setPlans({unusedPlans: true}))
  await page.evaluate(() => void phone.open('protect-rn', 'vipStrategyIndex', {routeName: 'vipStrategyIndex'}))
  const store = await root('vipStrategyIndex')
  await press(byId(getOverlayRoot(page), 'vipStrategyIndex_confirmRemind_57a9af'))
  await press(
    byId(store, 'vipStrategyIndex_skip_packagedetails_032c5b')
      .filter({hasText: /0\/[2-9]/})
      .first(),
  )
  await pressText(store, 'Manage Cameras')
  const cameras = byId(store, 'vipStrategySelectDevice_device_857b98')
  for (const name of [/Camera 3(?!\d)/, /Camera 7(?!\d)/]) await press(cameras.filter({hasText: name}))
  await press(byId(store, 'vipStrategySelectDevice_ok_5378e5'))
  await cameras.first().waitFor({state: 'detached'})
  await expect
    .poll(() => store.getByRole('tab', {name: 'In Use', exact: true}).getAttribute('aria-selected'))
    .toBe('true')
  await expectBackToClose(page, store)
})
