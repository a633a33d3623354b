import {getCameraName} from '@app/workbench/cloud/household/getCameraName'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {button, press, pressText, waitForText} from '@app/workbench/test/browserHelpers'
import {type BrowserPhone, openPhone} from '@app/workbench/test/openPhone'
import {payWithPaypal} from '@app/workbench/test/payWithPaypal'
import type {Locator} from 'playwright-core'
import {expect, test} from 'vitest'

/**
 * Opens a camera without a plan from the host app's device list. If the user has unused plans, the camera's screen
 * offers them. Otherwise, the camera's trials open, or the shop if it has none.
 */
async function openFromDeviceList(camera: object, {unusedPlans = false} = {}) {
  const phone = await openPhone({system: 'android'})
  await phone.setPlans({unusedPlans})
  const launch = {...camera, enter_from: 'home_device_status_icon'}
  return {phone, store: await phone.open('planstore', 'vipStrategyServiceDetail', launch)}
}

const declineAccessToRecordings = (store: Locator) => press(button(store, 'Cancel'))
const skipGuide = (store: Locator) => press(button(store, 'Skip'))

/** Expects a single tap on the back arrow to return to the host app. */
async function expectBackToClose(phone: BrowserPhone, store: Locator) {
  await press(button(store, 'Back'))
  await expect.poll(phone.containers).toEqual([])
}

/** Buys the selected plan and goes on to the camera's screen. */
async function buyPlan(phone: BrowserPhone, store: Locator) {
  await payWithPaypal(phone, store)
  await waitForText(store, 'Purchase Successful')
  await declineAccessToRecordings(store)
  await press(button(store, 'View Now'))
  await skipGuide(store)
}

test("one tap on Back leaves the store after buying a plan from the camera's screen", async () => {
  const phone = await openPhone({system: 'android'})
  const store = await phone.open('planstore', 'vipStrategyServiceDetail', sampleCameras.withoutPlan)
  await press(button(store, 'Subscribe'))
  await buyPlan(phone, store)
  await expectBackToClose(phone, store)
})

test("one tap on Back leaves the store after buying a plan from the host app's device list", async () => {
  const {phone, store} = await openFromDeviceList(sampleCameras.withoutPlan)
  await buyPlan(phone, store)
  await expectBackToClose(phone, store)
})

test('one tap on Back leaves the store after paying for a trial', async () => {
  const {phone, store} = await openFromDeviceList(sampleCameras.withTrials)
  await pressText(store, 'Basic')
  await press(button(store, 'Continue'))
  await payWithPaypal(phone, store)
  await waitForText(store, 'Claimed Successfully')
  await declineAccessToRecordings(store)
  await press(button(store, 'Done'))
  await skipGuide(store)
  await expectBackToClose(phone, store)
})

test('one tap on Back leaves the store after activating an unused plan', async () => {
  const {phone, store} = await openFromDeviceList(sampleCameras.withoutPlan, {unusedPlans: true})
  await press(button(store, 'Activate'))
  await press(store.getByRole('checkbox', {name: /Annual plan.*Basic/}))
  await press(button(store, 'Activate Plan'))
  await press(button(store, 'Activate'))
  await skipGuide(store)
  // Dismiss the reminder that another unused plan renews automatically.
  await press(button(store, 'Later'))
  await expectBackToClose(phone, store)
})

test('one tap on Back leaves the store after linking the first cameras to a plan, which then counts as in use', async () => {
  const phone = await openPhone({system: 'android'})
  await phone.setPlans({unusedPlans: true})
  const plans = await phone.open('planstore', 'vipStrategyIndex', {routeName: 'vipStrategyIndex'})
  // The reminder of unused plans leads to their list. One of them is for two cameras.
  await press(button(plans, 'View Now'))
  await press(button(plans, /Cameras: 0\/2/))
  await press(button(plans, 'Manage Cameras'))
  const camerasWithoutPlan = [sampleCameras.withFreePlanOffer, sampleCameras.withMemoryCard]
  for (const camera of camerasWithoutPlan)
    await press(plans.getByRole('checkbox', {name: getCameraName(camera), exact: true}))
  await press(button(plans, 'OK'))
  await plans.getByRole('tab', {name: 'In Use', exact: true, selected: true}).waitFor()
  await expectBackToClose(phone, plans)
})
