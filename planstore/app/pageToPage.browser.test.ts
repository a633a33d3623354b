import {getCameraName} from '@app/workbench/cloud/household/getCameraName'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {button, press, pressText, text, waitForText} from '@app/workbench/test/browserHelpers'
import {type BrowserPhone, openPhone} from '@app/workbench/test/openPhone'
import {payWithPaypal} from '@app/workbench/test/payWithPaypal'
import type {Locator} from 'playwright-core'
import {expect, test} from 'vitest'

// Components of the plan store, named after the screens that they open.
const CAMERA_SCREEN = 'vipStrategyServiceDetail'
const PLAN_HUB = 'vipStrategyIndex'

async function buyMonthlyPlanForTwoCameras(phone: BrowserPhone, store: Locator) {
  await press(button(store, 'Subscribe'))
  await press(button(store, 'Cameras +'))
  await waitForText(store, 'US$8.98')
  await payWithPaypal(phone, store)
  await waitForText(store, 'Purchase Successful')
  // Decline to give the plan access to encrypted recordings.
  await press(button(store, 'Cancel'))
  // Decline to select a second camera now, which leads to the screen of the first one.
  await press(button(store, 'Later'))
}

async function openPlanFromCameraScreen(store: Locator) {
  // Skip the guide through the camera's screen.
  await press(button(store, 'Skip'))
  await pressText(store, 'Monthly plan')
}

async function turnOffRenewal(store: Locator) {
  await press(button(store, 'Cancel Auto-Renewal'))
  await press(button(store.getByRole('dialog'), 'Cancel Auto-Renewal'))
  await text(store, 'Cancel Auto-Renewal').first().waitFor({state: 'detached'})
}

/** Adds a second camera to the open plan, which leads to the list of plans. */
async function linkSecondCamera(store: Locator, camera: {deviceId: string}) {
  await press(button(store, 'Manage Cameras'))
  await pressText(store, getCameraName(camera))
  await press(button(store, 'OK'))
}

/** Scrolls to the start of the list of plans and back to its end, where it loads more. */
async function scrollToEndAgain(store: Locator) {
  const plans = button(store, /Cameras: \d/)
  await plans.first().scrollIntoViewIfNeeded()
  await plans.last().scrollIntoViewIfNeeded()
}

/** Expects one plan with this text in the list of plans, however far down. */
async function expectPlanInList(store: Locator, plan: RegExp) {
  async function countAfterScrolling() {
    // The list misses a scroll that happens just as new rows arrive, so each attempt has to scroll.
    await scrollToEndAgain(store)
    return button(store, plan).count()
  }
  await expect.poll(countAfterScrolling).toBe(1)
}

/** Expects the first plan in the list, `forFourCameras`, to have kept its camera and its renewal. */
async function expectFirstPlanUnchanged(store: Locator) {
  await press(button(store, /Cameras: \d/).first())
  await waitForText(store, getCameraName(sampleCameras.frontDoor))
  await button(store, 'Cancel Auto-Renewal').waitFor()
}

test("shows a purchased plan on the camera's screen, turns off its renewal, and links a second camera", async () => {
  const phone = await openPhone({system: 'android'})
  const store = await phone.open('planstore', CAMERA_SCREEN, sampleCameras.withoutPlan)
  await buyMonthlyPlanForTwoCameras(phone, store)
  await openPlanFromCameraScreen(store)
  await turnOffRenewal(store)
  await linkSecondCamera(store, sampleCameras.withFreePlanOffer)
  await expectPlanInList(store, /Monthly plan.*Days remaining.*Cameras: 2\/2/)
  await expectFirstPlanUnchanged(store)
  expect(await phone.orders()).toMatchObject([{goods: 'Basic, 1 month, 2 cameras', cents: 898, charges: 1}])
})

async function upgradeToPro(phone: BrowserPhone, store: Locator) {
  await press(button(store, 'Modify Subscription'))
  await press(store.getByRole('tab', {name: 'Pro'}))
  // Full price of a yearly Pro plan for two cameras.
  await waitForText(store, /^US\$\s*187.04/)
  await payWithPaypal(phone, store)
  await waitForText(store, 'Modified Successfully')
  // Give the new plan access to encrypted recordings.
  await press(button(store, 'Authorize'))
  await press(button(store, 'Done'))
}

async function expectLinkedCamera(store: Locator, camera: {deviceId: string}) {
  await press(button(store, 'Manage Cameras'))
  await store.getByRole('checkbox', {name: getCameraName(camera), exact: true, checked: true}).waitFor()
  await press(button(store, 'Back'))
}

test('shows an upgraded plan on its own screen and in the hub', async () => {
  // The hub's first Plus plan for two cameras. It has no remaining value to deduct from the price of Pro.
  const oldPlan = samplePlans.paidByCard
  const cameraOfOldPlan = sampleCameras.withCardPlan
  const phone = await openPhone({system: 'android'})
  const store = await phone.open('planstore', PLAN_HUB)
  const morePlans = button(store, 'More').first()
  await press(morePlans)
  await press(button(store, /Plus 2\/2/).first())
  await upgradeToPro(phone, store)

  await expectLinkedCamera(store, cameraOfOldPlan)
  await press(button(store, 'Back'))
  await press(morePlans)
  await button(store, /Pro 2\/2/).waitFor()
  expect(await phone.orders()).toMatchObject([{cents: 18_704, charges: 1, replacedPlan: String(oldPlan.id)}])
})
