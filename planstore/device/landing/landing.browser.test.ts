import {above, addressOf, button, choose, hold, press, says, text, told} from '@app/workbench/test/journey'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

const SERVICE = 'vipStrategyServiceDetail'
const camera = (deviceId: string, enter_from: string) => ({deviceId, channelId: '0', productId: '', enter_from})

test("opens the right screen for each camera in the host app's device list", async () => {
  const fromHome = (deviceId: string) => camera(deviceId, 'home_device_status_icon')
  const {page, root} = await openPhone(addressOf(`protect-rn/${SERVICE}`, fromHome('d1'), '&appStore=0'))
  await says(await root(SERVICE), 'In Use')
  await page.evaluate(ext => phone.open('protect-rn', 'vipStrategyServiceDetail', ext), fromHome('c1'))
  await says(await root(SERVICE), 'Total:')
})

test('opens the resulting plan after an App Store subscription was changed', async () => {
  const {page} = await openPhone(addressOf(`protect-rn/${SERVICE}`, camera('c10', 'AIInsight_AIScreening')))
  const store = above(page)
  await press(text(store, 'Continue'))
  await press(text(store, 'Manage Plan'))
  await choose(page, 'Change 9003 to Plus')
  const release = await hold(page, 'GetPayResult')
  await press(text(store, 'Yes'))
  await button(store, 'Manage Plan').and(store.locator('[aria-busy=true]')).waitFor()
  release()
  await text(store, 'Manage Cameras').waitFor()
  await says(store, 'Plus')
})

test("canceling while the App Store is being checked re-enables the button at once and doesn't open the App Store", async () => {
  const {page} = await openPhone(addressOf(`protect-rn/${SERVICE}`, camera('c10', 'AIInsight_AIScreening')))
  const store = above(page)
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
  expect(await told(page, 'pay/edit')).toEqual([])
})
