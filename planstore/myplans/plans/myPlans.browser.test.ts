import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {serverError} from '@app/workbench/cloud/responses'
import {button, press, text, waitForText} from '@app/workbench/test/browserHelpers'
import {type BrowserPhone, openPhone} from '@app/workbench/test/openPhone'
import type {Locator} from 'playwright-core'
import {expect, test} from 'vitest'

/** Fetches the plans of one tab: those in use, or those not in use. */
const FETCH_PLANS = 'vas.protect.UserStrategyPageChargeCollect'
/** Fetches the plans among which "Subscribe" looks for unused ones. */
const FETCH_ALL_PLANS = 'vas.protect.UserStrategyPageList'
const PAGE_SIZE = 10
const MONTH_SECONDS = 31 * 86_400

const openPlans = (phone: BrowserPhone) => phone.open('planstore', 'vipStrategyIndex', {routeName: 'vipStrategyIndex'})
const findPlans = (list: Locator) => button(list, /Cameras: \d/)

test('after failing to fetch more plans, tries again only when the user taps the retry button', async () => {
  const phone = await openPhone()
  const createPlans = (firstId: number) =>
    Array.from({length: PAGE_SIZE}, (_, index) => ({id: firstId + index, grade: 'basic', serviceTime: MONTH_SECONDS}))
  await phone.cloud({answers: {[FETCH_PLANS]: {vipList: createPlans(700), hasNext: 'true'}}})
  const list = await openPlans(phone)
  // Wait for the first plans. The mouse has to be over the list to scroll it.
  await findPlans(list).first().hover()

  await phone.cloud({answers: {[FETCH_PLANS]: serverError}})
  // Scroll to the end of the list, which fetches more plans.
  await phone.page.mouse.wheel(0, 9000)
  const retry = button(list, 'Retry')
  await retry.waitFor()
  const requestCount = (await phone.requests(FETCH_PLANS)).length
  // Long enough for an automatic retry.
  await phone.page.waitForTimeout(500)
  expect(await phone.requests(FETCH_PLANS)).toHaveLength(requestCount)

  await phone.cloud({answers: {[FETCH_PLANS]: {vipList: createPlans(800), hasNext: 'false'}}})
  await press(retry)
  await retry.waitFor({state: 'detached'})
  expect((await phone.requests(FETCH_PLANS)).at(-1)?.data).toMatchObject({offset: PAGE_SIZE})
})

/** Opens the plans of a user with an unused one that renews, and follows the reminder that opens by itself. */
async function followReminder() {
  const phone = await openPhone()
  await phone.setPlans({unusedPlans: true})
  const list = await openPlans(phone)
  await press(button(list, 'View Now'))
  return list
}

test('leads from the reminder of an unused plan to the list of unused plans', async () => {
  const list = await followReminder()
  await list.getByRole('tab', {name: 'Not in Use', selected: true}).waitFor()
  await waitForText(list, samplePlans.unusedInAppStore.grade)
})

test('reminds the user only once of an unused plan', async () => {
  const list = await followReminder()
  await press(list.getByRole('tab', {name: 'In Use', exact: true}))
  await waitForText(list, 'Plus')
  expect(await button(list, 'View Now').count()).toBe(0)
})

test('delays the reminder of an unused plan while a dialog or another screen is open', async () => {
  const phone = await openPhone()
  await phone.setPlans({unusedPlans: true})
  // Hold back only what the reminder needs: the tab of unused plans, which is requested with the status "waiting".
  const releaseUnusedPlans = await phone.holdRequests(FETCH_PLANS, 'waiting')
  const list = await openPlans(phone)
  const reminder = button(list, 'View Now')
  async function expectNoReminder() {
    // Long enough for the reminder to open.
    await phone.page.waitForTimeout(500)
    expect(await reminder.count()).toBe(0)
  }

  // "Subscribe" opens a dialog about the unused plans, but only once the check for them has fetched up to 50 plans.
  const allPlans = {status: 200, data: expect.objectContaining({limit: 50})}
  await expect.poll(() => phone.requests(FETCH_ALL_PLANS)).toContainEqual(expect.objectContaining(allPlans))
  await press(button(list, 'Subscribe'))
  await button(list, 'Activate').waitFor()
  releaseUnusedPlans()
  await expect.poll(() => phone.requests(FETCH_PLANS)).toMatchObject([{status: 200}, {status: 200}])
  await expectNoReminder()
  await press(button(list, 'Activate'))
  await waitForText(list, 'Available Plans')
  await expectNoReminder()
  await press(button(list, 'Back'))
  await reminder.waitFor()
})

test('lets the user cancel a renewal while the cancellation of another one is pending', async () => {
  const phone = await openPhone()
  const list = await openPlans(phone)
  const firstPlan = findPlans(list).first()
  await waitForText(firstPlan, 'Renews on')
  const releaseCancellations = await phone.holdRequests('strategy.pay.UnSign')
  await cancelRenewal(list, firstPlan)
  await waitForText(firstPlan, 'Renews on')
  const secondPlan = button(list, /Cameras: 2\/2.*Plus/).first()
  await cancelRenewal(list, secondPlan)
  await waitForText(secondPlan, 'Renews on')
  releaseCancellations()
  await waitForText(firstPlan, 'Days remaining')
  await waitForText(secondPlan, 'Days remaining')
})

/** Opens a plan, cancels its renewal, and returns to the list. */
async function cancelRenewal(list: Locator, plan: Locator) {
  await press(plan)
  await press(button(list, 'Cancel Auto-Renewal'))
  await press(button(list.getByRole('dialog'), 'Cancel Auto-Renewal'))
  await press(button(list, 'Back'))
}

/** Opens a plan, presses "Subscribe", and leaves while the app checks for unused plans. */
async function leaveDuringPlanCheck() {
  const phone = await openPhone()
  const list = await openPlans(phone)
  const expiringPlan = findPlans(list).filter({hasText: 'Days remaining'}).first()
  await press(expiringPlan)
  await button(list, 'Manage Cameras').waitFor()
  // This plan has room for another camera, so "Subscribe" offers it before a purchase.
  const items = [{id: samplePlans.unusedForTwoCameras.id, allowDeviceNum: 2, bindDeviceNum: 1}]
  await phone.cloud({answers: {[FETCH_ALL_PLANS]: {items}}})
  const releaseCheck = await phone.holdRequests(FETCH_ALL_PLANS)
  const requestCount = (await phone.requests(FETCH_ALL_PLANS)).length
  await press(button(list, 'Subscribe'))
  await expect.poll(() => phone.requests(FETCH_ALL_PLANS)).toHaveLength(requestCount + 1)
  await press(button(list, 'Back'))
  await text(list, 'Manage Cameras').waitFor({state: 'detached'})
  return {list, expiringPlan, releaseCheck}
}

test("doesn't offer an unused plan if the user has left during the check for one", async () => {
  const {list, expiringPlan, releaseCheck} = await leaveDuringPlanCheck()
  releaseCheck()
  await press(expiringPlan)
  await button(list, 'Manage Cameras').waitFor()
  expect(await button(list, 'Activate').count()).toBe(0)
})

test('"Subscribe" works again at once after the user has left during the check for unused plans', async () => {
  const {list, expiringPlan, releaseCheck} = await leaveDuringPlanCheck()
  await press(expiringPlan)
  await button(list, 'Manage Cameras').waitFor()
  await press(button(list, 'Subscribe'))
  releaseCheck()
  await button(list, 'Activate').waitFor()
})
