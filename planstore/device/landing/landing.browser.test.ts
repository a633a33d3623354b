import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {button, press, waitForText} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import {expect, test} from 'vitest'

test.each([
  ['the service screen for a camera with a plan', {camera: sampleCameras.frontDoor, shownText: 'In Use'}],
  ['the shop for a camera without a plan', {camera: sampleCameras.withoutPlan, shownText: 'Total:'}],
])("opens %s in the host app's device list", async (_case, {camera, shownText}) => {
  const phone = await openPhone({appStore: false})
  const launch = {...camera, enter_from: 'home_device_status_icon'}
  await waitForText(await phone.open('planstore', 'vipStrategyServiceDetail', launch), shownText)
})

const {orderNo} = samplePlans.basicInAppStore
/** Button of the App Store that changes the camera's subscription. */
const changeToPlus = `Change ${orderNo} to Plus`

/** Opens the offer to change a camera's App Store subscription so that it includes AI insight. */
async function openSubscriptionOffer() {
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
  const {phone, store, managePlan, busyManagePlan} = await openSubscriptionOffer()
  await press(managePlan)
  await phone.choose(changeToPlus)
  const releaseResult = await phone.holdRequests('strategy.pay.GetPayResult')
  await press(button(store, 'Yes'))
  await busyManagePlan.waitFor()
  releaseResult()
  await button(store, 'Manage Cameras').waitFor()
  await waitForText(store, 'Plus')
})

test("canceling while the App Store is being checked re-enables the button at once and doesn't open the App Store", async () => {
  const {phone, store, managePlan, busyManagePlan} = await openSubscriptionOffer()
  await phone.breakHost({'pay/supportApplePay': {delayMs: 3000}})
  await press(managePlan)
  await busyManagePlan.waitFor()
  await press(button(store, 'Cancel'))
  await press(button(store, 'Continue'))
  await managePlan.and(store.locator('[aria-busy=false]')).waitFor()
  const getLastCheck = async () => (await phone.calls('pay/supportApplePay')).at(-1)
  await expect.poll(getLastCheck).toMatchObject({success: true})

  // The App Store opens only for this second tap.
  await phone.repairHost()
  await press(managePlan)
  await button(phone.page, changeToPlus).waitFor()
  expect(await phone.calls('pay/edit')).toHaveLength(1)
})
