import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {serverError} from '@app/workbench/cloud/responses'
import {button, press, text, waitForText} from '@app/workbench/test/browserHelpers'
import {type BrowserPhone, openPhone} from '@app/workbench/test/openPhone'
import type {Locator} from 'playwright-core'
import {expect, test} from 'vitest'

const FETCH_PLAN = 'vas.protect.StrategyDeviceListNeutral'
const FETCH_ALL_PLANS = 'vas.protect.UserStrategyPageList'
const FETCH_PAYMENT = 'strategy.order.GetPayInfoByStrategyId'
const CANCEL_RENEWAL = 'strategy.pay.UnSign'

const openPlan = (phone: BrowserPhone, {id}: {id: number}) =>
  phone.open('planstore', 'vipStrategyStrategyDetail', {strategyId: id})

/** Confirms the cancellation after "Cancel Auto-Renewal" was pressed. */
const confirmCancellation = (plan: Locator) => press(button(plan.getByRole('dialog'), 'Cancel Auto-Renewal'))

async function cancelRenewal(plan: Locator) {
  await press(button(plan, 'Cancel Auto-Renewal'))
  await confirmCancellation(plan)
  await waitForText(plan, /auto-renewal.*cancel/i)
}

test('refetches the plan if the payment provider takes too long to confirm a cancellation', async () => {
  const phone = await openPhone()
  const plan = await openPlan(phone, samplePlans.forFourCameras)
  await phone.cloud({answers: {'strategy.pay.GetUnSignStatus': {cancelStatus: 'doing'}}})
  await cancelRenewal(plan)
  // The button only disappears once the plan has been fetched again.
  await text(plan, 'Cancel Auto-Renewal').first().waitFor({state: 'detached'})
  expect(await phone.requests(CANCEL_RENEWAL)).toHaveLength(1)
})

test('tells the host that a renewal was canceled', async () => {
  const phone = await openPhone()
  await cancelRenewal(await openPlan(phone, samplePlans.forFourCameras))
  await expect.poll(() => phone.calls('noticeNative/cloudStrategyStateChange')).toHaveLength(1)
})

test('shows in the hub that a renewal was canceled', async () => {
  const phone = await openPhone()
  const hub = await phone.open('planstore', 'vipStrategyIndex')
  const planForFourCameras = button(hub, /Plus 4\/4/)
  await waitForText(planForFourCameras, 'Auto-renewal')
  await cancelRenewal(await openPlan(phone, samplePlans.forFourCameras))
  await phone.close()
  await waitForText(planForFourCameras, 'Days remaining')
})

test("cancels a renewal with the plan's latest order number, even if another phone has changed it", async () => {
  const phone = await openPhone()
  const plan = await openPlan(phone, samplePlans.paidByCard)
  await press(button(plan, 'Cancel Auto-Renewal'))
  const strategyInfo = {id: samplePlans.paidByCard.id, renewFlag: true, operateId: '9100'}
  await phone.cloud({answers: {[FETCH_PLAN]: {strategyInfo, deviceList: []}}})
  await confirmCancellation(plan)
  await expect.poll(() => phone.requests(CANCEL_RENEWAL)).toMatchObject([{data: {operateId: '9100'}}])
})

test("doesn't cancel a renewal if its order can't be fetched", async () => {
  const phone = await openPhone()
  const plan = await openPlan(phone, samplePlans.paidByCard)
  await press(button(plan, 'Cancel Auto-Renewal'))
  await phone.cloud({nextAnswers: {[FETCH_PLAN]: serverError}})
  await confirmCancellation(plan)
  await waitForText(plan, 'Operation failed')
  expect(await phone.requests(CANCEL_RENEWAL)).toEqual([])
})

/** Makes the server respond that the user's plan should have renewed long ago, so the payment must have failed. */
async function missRenewal(phone: BrowserPhone) {
  const strategyOwnerId = await phone.page.evaluate(() => sessionStorage.user)
  const {id} = samplePlans.paidByCard
  const strategyInfo = {id, strategyOwnerId, strategyStatus: 'using', renewFlag: true, endTime: '2020/01/31'}
  await phone.cloud({answers: {[FETCH_PLAN]: {strategyInfo, deviceList: [sampleCameras.withCardPlan]}}})
}

/** The header and the footer of a plan with a missed renewal have this button. */
const getPaymentButtons = (plan: Locator) => button(plan, 'My Payment Information')

test('shows the footer of a plan with a missed renewal only once the payment type is known', async () => {
  const phone = await openPhone()
  await missRenewal(phone)
  const releasePayment = await phone.holdRequests(FETCH_PAYMENT)
  const plan = await openPlan(phone, samplePlans.paidByCard)
  await waitForText(plan, 'Payment failed')
  expect(await getPaymentButtons(plan).count()).toBe(1)
  releasePayment()
  await expect.poll(() => getPaymentButtons(plan).count()).toBe(2)
})

test('leads from a missed renewal to its payment information instead of another purchase', async () => {
  const phone = await openPhone()
  await missRenewal(phone)
  const plan = await openPlan(phone, samplePlans.paidByCard)
  await expect.poll(() => getPaymentButtons(plan).count()).toBe(2)
  expect(await button(plan, 'Subscribe').count()).toBe(0)
  await press(getPaymentButtons(plan).last())
  await text(plan, samplePlans.paidByCard.orderNo).waitFor()
})

test('shows the cancel button at once if the payment type is cached', async () => {
  const phone = await openPhone()
  await button(await openPlan(phone, samplePlans.paidByCard), 'Cancel Auto-Renewal').waitFor()
  await phone.holdRequests(FETCH_PAYMENT)
  await button(await openPlan(phone, samplePlans.paidByCard), 'Cancel Auto-Renewal').waitFor()
})

test("lets the user retry if a plan's payment information can't be fetched", async () => {
  const phone = await openPhone()
  await phone.cloud({answers: {[FETCH_PAYMENT]: serverError}})
  const plan = await openPlan(phone, samplePlans.paidByCard)
  await button(plan, 'Retry').waitFor()
  await phone.cloud({answers: {}})
  await press(button(plan, 'Retry'))
  await button(plan, 'Cancel Auto-Renewal').waitFor()
})

const otherPlan = {id: samplePlans.unusedForTwoCameras.id, allowDeviceNum: 2}

test('"Subscribe" on an expiring plan first offers another plan with room for a camera', async () => {
  const phone = await openPhone()
  await phone.cloud({answers: {[FETCH_ALL_PLANS]: {items: [{...otherPlan, bindDeviceNum: 1}]}}})
  const plan = await openPlan(phone, samplePlans.endingSoon)
  await press(button(plan, 'Subscribe'))
  await press(button(plan, 'Activate'))
  await waitForText(plan, 'Available Plans')
})

test('"Subscribe" on an expiring plan leads to a purchase if only this plan has room for a camera', async () => {
  const phone = await openPhone()
  const thisPlan = {id: samplePlans.endingSoon.id, allowDeviceNum: 2, bindDeviceNum: 1}
  await phone.cloud({answers: {[FETCH_ALL_PLANS]: {items: [{...otherPlan, bindDeviceNum: 2}, thisPlan]}}})
  const plan = await openPlan(phone, samplePlans.endingSoon)
  await press(button(plan, 'Subscribe'))
  await waitForText(plan, 'Select Cameras')
})

const EDIT_SUBSCRIPTION = 'pay/edit'
const CHECK_APP_STORE = 'pay/supportApplePay'
const FETCH_CHANGE = 'strategy.pay.GetPayResult'
const FETCH_PLAN_OF_ORDER = 'vas.protect.GetStrategyInfo'

/**
 * Opens the hub on iOS, and makes the server say that all plans were paid in the App Store. Their renewals can only be
 * canceled there.
 */
async function openHubWithAppStorePlans() {
  const phone = await openPhone({system: 'ios'})
  await phone.cloud({answers: {[FETCH_PAYMENT]: {payType: 'applePay'}}})
  await phone.open('planstore', 'vipStrategyIndex')
  return phone
}

/** Waits until the host app has answered that it can open the App Store, and expects it not to open. */
async function expectAppStoreToStayClosed(phone: BrowserPhone) {
  await expect.poll(async () => (await phone.calls(CHECK_APP_STORE)).at(-1)).toMatchObject({success: true})
  expect(await phone.calls(EDIT_SUBSCRIPTION)).toEqual([])
}

/** Presses the button again. Only this tap must have opened the App Store. */
async function expectAppStoreToOpenOnlyNow(phone: BrowserPhone, plan: Locator) {
  await phone.repairHost()
  await press(button(plan, 'Cancel Auto-Renewal'))
  await button(phone.page, 'Close').waitFor()
  expect(await phone.calls(EDIT_SUBSCRIPTION)).toHaveLength(1)
}

test("doesn't open the App Store once the user has moved on to another screen", async () => {
  const phone = await openHubWithAppStorePlans()
  const plan = await openPlan(phone, samplePlans.paidByCard)
  await button(plan, 'Cancel Auto-Renewal').waitFor()
  await phone.breakHost({[CHECK_APP_STORE]: {delayMs: 1000}})
  await press(button(plan, 'Cancel Auto-Renewal'))
  // Simulates a quick tap before the loading overlay appears. A real click would come too late on a slow machine.
  await button(plan, 'Manage Cameras').dispatchEvent('click')
  await expectAppStoreToStayClosed(phone)
  await press(button(plan, 'Back'))
  await expectAppStoreToOpenOnlyNow(phone, plan)
})

test("doesn't open the App Store once the user has closed the plan", async () => {
  const phone = await openHubWithAppStorePlans()
  const plan = await openPlan(phone, samplePlans.paidByCard)
  await button(plan, 'Cancel Auto-Renewal').waitFor()
  await phone.breakHost({[CHECK_APP_STORE]: {delayMs: 1000}})
  await press(button(plan, 'Cancel Auto-Renewal'))
  await press(button(plan, 'Back'))
  await expect.poll(phone.containers).toHaveLength(1)
  await expectAppStoreToStayClosed(phone)
  await expectAppStoreToOpenOnlyNow(phone, await openPlan(phone, samplePlans.paidByCard))
})

test('lets the user bind cameras after leaving a plan whose App Store changes are still being checked', async () => {
  const phone = await openPhone({system: 'ios'})
  await phone.cloud({answers: {[FETCH_PAYMENT]: {payType: 'applePay'}}})
  // Open the plan from the hub instead of with `openPlan`, so that going back leads to the hub with the other plans.
  const store = await phone.open('planstore', 'vipStrategyIndex', {routeName: 'vipStrategyIndex'})
  await press(button(store, /Renews on/).first())
  await press(button(store, 'Cancel Auto-Renewal'))
  // Close the App Store, and answer "Yes" when asked whether the change there is done. Its result never arrives.
  await phone.choose('Close')
  await phone.holdRequests(FETCH_CHANGE)
  await press(button(store, 'Yes'))
  await expect.poll(() => phone.requests(FETCH_CHANGE)).toHaveLength(1)
  await press(button(store, 'Back'))
  await text(store, 'Cancel Auto-Renewal').waitFor({state: 'detached'})

  await press(button(store, /Days remaining/).first())
  await press(button(store, 'Manage Cameras'))
  await press(button(store, 'OK'))
  await expect.poll(() => phone.requests('vas.protect.StrategyBindDevice')).toHaveLength(1)
})

test('blocks the cancel button while the plan is refetched after a cancellation in the App Store', async () => {
  const phone = await openHubWithAppStorePlans()
  const plan = await openPlan(phone, samplePlans.paidByCard)
  const cancelButton = button(plan, 'Cancel Auto-Renewal')
  await press(cancelButton)
  await button(phone.page, 'Close').waitFor()
  const releasePlan = await phone.holdRequests(FETCH_PLAN)
  await phone.choose('Close')

  const {id} = samplePlans.paidByCard
  const canceledPlan = {id, renewFlag: false, subscriptionStatus: 'canceled'}
  await phone.cloud({
    answers: {
      // The App Store continues the subscription under a new order number, and that order has been delivered.
      [FETCH_CHANGE]: {redirect: 1, newOrderNo: '9100', shipStatus: 1},
      [FETCH_PLAN_OF_ORDER]: {strategyId: id},
      [FETCH_PLAN]: {strategyInfo: canceledPlan, deviceList: []},
    },
  })
  const fetchCount = (await phone.requests(FETCH_PLAN)).length
  await press(button(plan, 'Yes'))
  await expect.poll(async () => (await phone.requests(FETCH_PLAN)).length).toBeGreaterThan(fetchCount)
  await expect(cancelButton.click({trial: true, timeout: 1000})).rejects.toThrow('Timeout')
  releasePlan()
  await waitForText(plan, /^Auto-renewal is cancelled/)
})
