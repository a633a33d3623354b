import {
  buildPageQuery,
  button,
  getHostCalls,
  getOverlayRoot,
  holdRequests,
  press,
  pressHostButton,
  text,
  waitForText,
} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

const SERVICE = 'vipStrategyServiceDetail'
const camera = (deviceId: string, enter_from: string) => ({deviceId, channelId: '0', productId: '', enter_from})

test("opens the service screen or the shop for a camera in the host app's device list", async () => {
  const fromHome = (deviceId: string) => camera(deviceId, 'home_device_status_icon')
  const {page, root} = await openPhone(buildPageQuery(`protect-rn/${SERVICE}`, fromHome('d1'), '&appStore=0'))
  await waitForText(await root(SERVICE), 'In Use')
  await page.evaluate(ext => phone.open('protect-rn', 'vipStrategyServiceDetail', ext), fromHome('c1'))
  await waitForText(await root(SERVICE), 'Total:')
})

test('opens the resulting plan after an App Store subscription was changed', async () => {
  const {page} = await openPhone(buildPageQuery(`protect-rn/${SERVICE}`, camera('c10', 'AIInsight_AIScreening')))
  const store = getOverlayRoot(page)
  await press(text(store, 'Continue'))
  await press(text(store, 'Manage Plan'))
  await pressHostButton(page, 'Change 9003 to Plus')
  const release = await holdRequests(page, 'GetPayResult')
  await press(text(store, 'Yes'))
  await button(store, 'Manage Plan').and(store.locator('[aria-busy=true]')).waitFor()
  release()
  await text(store, 'Manage Cameras').waitFor()
  await waitForText(store, 'Plus')
})

test("canceling while the App Store is being checked re-enables the button at once and doesn't open the App Store", async () => {
  const {page} = await openPhone(buildPageQuery(`protect-rn/${SERVICE}`, camera('c10', 'AIInsight_AIScreening')))
  const store = getOverlayRoot(page)
  const manage = button(store, 'Manage Plan')
  await press(text(store, 'Continue'))
  await manage.waitFor()
  await page.evaluate(() => phone.host({'pay/supportApplePay': {delayMs: 3000}}))
  await press(manage)
  await manage.and(store.locator('[aria-busy=true]')).waitFor()
  await press(text(store, 'Cancel'))
  await press(text(store, 'Continue'))
  await manage.and(store.locator('[aria-busy=false]')).waitFor()
  await page.waitForTimeout(4000)
  expect(await getHostCalls(page, 'pay/edit')).toEqual([])
})
