import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {lostRequest, lostResponse} from '@app/workbench/cloud/responses'
import {button, press, waitForText} from '@app/workbench/test/browserHelpers'
import {type BrowserPhone, openPhone} from '@app/workbench/test/openPhone'
import type {Locator} from 'playwright-core'
import {expect, test} from 'vitest'

const REDEEM_CARD = 'vas.pointcard.NewCardConsume'
const GET_CAMERA_STATUS = 'vas.protect.DeviceStrategyListNeutral'

const GIFT_CARD = 'GIFT0001'
const POINT_CARD_FOR_ONE_LENS = 'POINT0002'

/** One of the gifted plan's benefits. */
const GIFT_BENEFIT = 'Memory card downloads'

/** Never had a plan, so any plan that is found after redeeming a card must be the card's. */
const cameraWithoutPlan = sampleCameras.withStarterOffer

const getCardField = (screen: Locator) => screen.getByPlaceholder('Enter the code')

async function enterCard(screen: Locator, cardNumber: string) {
  await getCardField(screen).fill(cardNumber)
  await press(button(screen, 'OK'))
}

/** Enters a card on the gift card screen. A popup then shows what the card is for. */
async function openCard(phone: BrowserPhone, cardNumber: string, camera = {}) {
  const screen = await phone.open('planstore', 'vipStrategyIndex', {routeName: 'vipStrategyGift', ...camera})
  await enterCard(screen, cardNumber)
  return screen
}

test('redeems a gift card only once when the button is double-tapped', async () => {
  const phone = await openPhone()
  const screen = await openCard(phone, GIFT_CARD, cameraWithoutPlan)
  await waitForText(screen, 'Monthly plan')
  await button(screen, 'Activate').dblclick()
  await getCardField(screen).waitFor({state: 'detached'})
  // The result screen names the new plan.
  await waitForText(screen, 'Monthly plan')
  expect(await phone.requests(REDEEM_CARD)).toHaveLength(1)
  await phone.expectNoErrors()
})

test('recognizes a redeemed gift card, however its number was written', async () => {
  const phone = await openPhone()
  const screen = await openCard(phone, 'gift-0001', cameraWithoutPlan)
  await press(button(screen, 'Activate'))
  await getCardField(screen).waitFor({state: 'detached'})
  await phone.close()
  const nextVisit = await openCard(phone, 'GIFT0001', cameraWithoutPlan)
  await waitForText(nextVisit, 'This gift card is already linked to your account.')
})

test('finds the new plan on the camera if the response to redeeming a card was lost', async () => {
  const phone = await openPhone()
  const screen = await openCard(phone, GIFT_CARD, cameraWithoutPlan)
  await phone.cloud({nextAnswers: {[REDEEM_CARD]: lostResponse}})
  await press(button(screen, 'Activate'))
  await getCardField(screen).waitFor({state: 'detached'})
  // The result screen names the new plan.
  await waitForText(screen, 'Monthly plan')
})

test("rejects a point card that doesn't cover all lenses of the camera", async () => {
  const phone = await openPhone()
  const screen = await openCard(phone, POINT_CARD_FOR_ONE_LENS, sampleCameras.withTwoLenses)
  await waitForText(screen, 'This card does not cover all lenses of this camera.')
})

test("doesn't redeem a card for a camera with unlimited mobile data, even if a status request failed", async () => {
  const phone = await openPhone()
  // Only the status tells that this camera has unlimited data, and thus can't have a plan. The screen requests the
  // status again before redeeming a card.
  await phone.cloud({nextAnswers: {[GET_CAMERA_STATUS]: lostRequest}})
  const screen = await openCard(phone, GIFT_CARD, sampleCameras.withUnlistedUnlimitedData)
  await press(button(screen, 'Activate'))
  await press(button(screen, 'Got It'))
  expect(await phone.requests(REDEEM_CARD)).toEqual([])
})

test("doesn't redeem a card if the user closes the popup while the camera's status is being fetched", async () => {
  const phone = await openPhone()
  // If this first request succeeded, the screen wouldn't fetch the status again after the tap on "Activate".
  await phone.cloud({nextAnswers: {[GET_CAMERA_STATUS]: lostRequest}})
  const screen = await openCard(phone, GIFT_CARD, cameraWithoutPlan)
  const activate = button(screen, 'Activate')
  await activate.waitFor()
  const releaseStatus = await phone.holdRequests(GET_CAMERA_STATUS)
  await press(activate)
  // The button itself must show that it is busy, as the popup covers the screen's loading indicator.
  await activate.and(screen.locator('[aria-busy=true]')).waitFor()
  await expect.poll(() => phone.requests(GET_CAMERA_STATUS)).toHaveLength(2)
  await phone.back()
  await activate.waitFor({state: 'detached'})
  releaseStatus()
  await screen.getByRole('progressbar').waitFor({state: 'detached'})
  expect(await phone.requests(REDEEM_CARD)).toEqual([])
})

test('lets the user check a card again right after going back during a check', async () => {
  const phone = await openPhone()
  const CHECK_CARD = 'vas.pointcard.NewCardInfoGet'
  await phone.holdRequests(CHECK_CARD)
  const camera = await phone.open('planstore', 'vipStrategyServiceDetail', cameraWithoutPlan)
  await press(button(camera, 'Gift Card'))
  await enterCard(camera, GIFT_CARD)
  await expect.poll(() => phone.requests(CHECK_CARD)).toHaveLength(1)
  await phone.back()
  await getCardField(camera).waitFor({state: 'detached'})

  await press(button(camera, 'Gift Card'))
  await enterCard(camera, GIFT_CARD)
  await expect.poll(() => phone.requests(CHECK_CARD)).toHaveLength(2)
})

test('leaves the gift card screen for the camera selection if no camera is given', async () => {
  const phone = await openPhone()
  const screen = await openCard(phone, GIFT_CARD)
  await press(button(screen, 'Select Cameras'))
  await screen.getByRole('heading', {name: 'Select Cameras'}).waitFor()
  await getCardField(screen).waitFor({state: 'detached'})
})

/** Opens the screen to which a message about a gifted plan leads. */
const openGift = (phone: BrowserPhone) =>
  phone.open('planstore', 'vipStrategyGiftStrategy', {strategyId: samplePlans.gift.id})

async function activateGift(gift: Locator) {
  await press(button(gift, 'Activate'))
  await waitForText(gift, /Link Cameras/)
  await press(gift.getByRole('checkbox').first())
  await press(button(gift, 'OK'))
}

test('after a refresh, shows a gifted plan that was first opened offline', async () => {
  const phone = await openPhone({network: 'none'})
  const gift = await openGift(phone)
  await button(gift, 'Refresh').waitFor()
  await phone.set({network: 'WiFi'})
  await press(button(gift, 'Refresh'))
  await waitForText(gift, GIFT_BENEFIT)
})

test('never shows a gift again once it is activated', async () => {
  const phone = await openPhone()
  const gift = await openGift(phone)
  await activateGift(gift)
  // Going back while this toast is visible closes the container instead of returning to the gift.
  await waitForText(gift, 'Activated')
  await phone.back()
  await expect.poll(phone.containers).toEqual([])
  // The message about the gift now leads to the plan itself.
  await waitForText(await openGift(phone), 'Manage Cameras')
})

test('shows the plan on a gift screen that was already open when another one activated it', async () => {
  const phone = await openPhone()
  const below = await openGift(phone)
  await waitForText(below, GIFT_BENEFIT)
  await activateGift(await openGift(phone))
  await waitForText(below, 'Manage Cameras')
})
