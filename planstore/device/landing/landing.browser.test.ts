import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {button, press, waitForText} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

test.each([
  ['the service screen for a camera with a plan', {camera: sampleCameras.frontDoor, shownText: 'In Use'}],
  ['the shop for a camera without a plan', {camera: sampleCameras.withoutPlan, shownText: 'Total:'}],
])("from the host app's device list, opens %s", async (_case, {camera, shownText}) => {
  const phone = await openPhone()
  const launch = {...camera, enter_from: 'home_device_status_icon'}
  await waitForText(await phone.open('planstore', 'vipStrategyServiceDetail', launch), shownText)
})

const {orderNo} = samplePlans.basicInAppStore
/** Button of the App Store that changes the camera's subscription. */
const changeToPlus = `Change ${orderNo} to Plus`

/** Opens an introduction of descriptive alerts, and the dialog that leads to the App Store to change the plan. */
async function openSubscriptionDialog() {
  const phone = await openPhone()
  const launch = {...sampleCameras.withBasicAppStorePlan, enter_from: 'AIInsight_AIScreening'}
  const store = await phone.open('planstore', 'vipStrategyServiceDetail', launch)
  await press(button(store, 'Continue'))
  const managePlan = button(store, 'Manage Plan')
  await managePlan.waitFor()
  const busy = managePlan.and(store.locator('[aria-busy=true]'))
  return {phone, store, managePlan, busyManagePlan: busy}
}

test('opens the resulting plan after an App Store subscription was changed', async () => {
  const {phone, store, managePlan, busyManagePlan} = await openSubscriptionDialog()
  await press(managePlan)
  await phone.choose(changeToPlus)
  const releaseResult = await phone.holdRequests('strategy.pay.GetPayResult')
  // Answer "Yes" when asked whether the change in the App Store is done.
  await press(button(store, 'Yes'))
  await busyManagePlan.waitFor()
  releaseResult()
  await button(store, 'Manage Cameras').waitFor()
  await waitForText(store, 'Plus')
})

const CHECK_APP_STORE = 'pay/supportApplePay'

/** Taps "Manage Plan", and cancels while the host is still checking the App Store. */
async function cancelDuringCheck({checkMs}: {checkMs: number}) {
  const dialog = await openSubscriptionDialog()
  await dialog.phone.breakHost({[CHECK_APP_STORE]: {delayMs: checkMs}})
  await press(dialog.managePlan)
  await dialog.busyManagePlan.waitFor()
  await press(button(dialog.store, 'Cancel'))
  return dialog
}

test('re-enables the buttons as soon as the user cancels, even if the App Store is still being checked', async () => {
  const {store, managePlan, busyManagePlan} = await cancelDuringCheck({checkMs: 60_000})
  await managePlan.waitFor({state: 'detached'})
  expect(await store.getByRole('progressbar').count(), 'nothing covers the screen').toBe(0)
  await press(button(store, 'Continue'))
  await managePlan.waitFor()
  expect(await busyManagePlan.count()).toBe(0)
})

test("doesn't open the App Store if the user has canceled while it was being checked", async () => {
  const {phone, store, managePlan} = await cancelDuringCheck({checkMs: 3000})
  const getLastCheck = async () => (await phone.calls(CHECK_APP_STORE)).at(-1)
  await expect.poll(getLastCheck).toMatchObject({success: true})

  // This second tap opens the App Store. If the canceled one had opened it, too, there would be two calls.
  await phone.repairHost()
  await press(button(store, 'Continue'))
  await press(managePlan)
  await button(phone.page, changeToPlus).waitFor()
  expect(await phone.calls('pay/edit')).toHaveLength(1)
})
