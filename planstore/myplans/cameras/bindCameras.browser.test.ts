import {getCameraName} from '@app/workbench/cloud/household/getCameraName'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {lostRequest, serverError} from '@app/workbench/cloud/responses'
import {button, press, text, visitHostPage, waitForText} from '@app/workbench/test/browserHelpers'
import {type BrowserPhone, openPhone} from '@app/workbench/test/openPhone'
import type {Locator} from 'playwright-core'
import {expect, test} from 'vitest'

const BIND_CAMERAS = 'vas.protect.StrategyBindDevice'
const FETCH_PLAN = 'vas.protect.StrategyDeviceListNeutral'

type Camera = typeof sampleCameras.withoutPlan

/** Opens the selection of a plan's cameras from the plan's screen. */
async function openSelection(phone: BrowserPhone, plan: {id: number}, params = {}) {
  const store = await phone.open('planstore', 'vipStrategyStrategyDetail', {strategyId: plan.id, ...params})
  await press(button(store, 'Manage Cameras'))
  await store.getByRole('checkbox').first().waitFor()
  return store
}

/** Finds a camera's row by its name, which must not be the start of another one: "Camera 1" isn't "Camera 14". */
const findCamera = (store: Locator, camera: Camera, state = {}) =>
  store.getByRole('checkbox', {name: new RegExp(`^${getCameraName(camera)}(?!\\d)`), ...state})

/** Selects these cameras, or deselects those that are selected. */
async function toggleCameras(store: Locator, ...cameras: Camera[]) {
  for (const camera of cameras) await press(findCamera(store, camera))
}

const toDeviceIds = (...cameras: Camera[]) => cameras.map(({deviceId}) => ({deviceId}))

/** Covers these two cameras, and has no room for another one. */
const plan = samplePlans.endingSoonForTwoCameras
const firstCamera = sampleCameras.withPlan
const secondCamera = sampleCameras.withOperatorPlan

test('refuses more cameras than the plan covers', async () => {
  const phone = await openPhone()
  const store = await openSelection(phone, plan)
  // Explained because the list contains a camera with two lenses.
  await waitForText(store, 'Each lens of a multi-lens camera counts as one camera.')
  await toggleCameras(store, sampleCameras.withFreePlanOffer)
  await waitForText(store, /No more cameras/)
  await findCamera(store, sampleCameras.withFreePlanOffer, {checked: false}).waitFor()
})

test('lets the user cancel going back with unsaved changes', async () => {
  const phone = await openPhone()
  const store = await openSelection(phone, plan)
  await toggleCameras(store, secondCamera)
  await press(button(store, 'Back'))
  await press(button(store, 'Cancel'))
  await store.getByRole('dialog').waitFor({state: 'detached'})
  await findCamera(store, secondCamera, {checked: false}).waitFor()
})

test('tells the host about the cameras of a plan, and about the one that was replaced', async () => {
  const phone = await openPhone()
  const store = await openSelection(phone, plan)
  const newCamera = sampleCameras.withSimCard
  await toggleCameras(store, secondCamera, newCamera)
  await press(button(store, 'OK'))
  await waitForText(store, /a lot of mobile data/)
  await press(button(store.getByRole('dialog'), 'OK'))
  // The list of the user's plans opens, which has this tab.
  await store.getByRole('tab', {name: 'In Use', exact: true}).waitFor()
  const deviceList = toDeviceIds(firstCamera, newCamera)
  expect(await phone.requests(BIND_CAMERAS)).toMatchObject([{data: {strategyId: plan.id, deviceList}}])
  const channels = toDeviceIds(firstCamera, newCamera, secondCamera)
  await expect.poll(() => phone.calls('noticeNative/cloudStrategyStateChange')).toMatchObject([{params: {channels}}])
  await phone.expectNoErrors()
})

test("selects the plan's current cameras even if the plan's screen couldn't fetch them", async () => {
  const phone = await openPhone()
  const store = await openSelection(phone, plan)
  const newCamera = sampleCameras.withFreePlanOffer
  await toggleCameras(store, secondCamera, newCamera)
  await press(button(store, 'OK'))
  // The list of the user's plans opens, which has this tab.
  await store.getByRole('tab', {name: 'In Use', exact: true}).waitFor()

  // When the user goes back, the plan's screen can't refetch the cameras that were just changed.
  await phone.cloud({answers: {[FETCH_PLAN]: serverError}})
  const fetchCount = (await phone.requests(FETCH_PLAN)).length
  await press(button(store, 'Back'))
  await expect.poll(async () => (await phone.requests(FETCH_PLAN)).length).toBeGreaterThan(fetchCount)
  await phone.cloud({answers: {}})
  await press(button(store, 'Manage Cameras'))
  await findCamera(store, newCamera, {checked: true}).waitFor()
  await findCamera(store, secondCamera, {checked: false}).waitFor()
})

test('binds a first camera to an unused plan', async () => {
  const phone = await openPhone()
  const {id} = samplePlans.unusedForTwoCameras
  const store = await openSelection(phone, {id})
  await toggleCameras(store, sampleCameras.withFreePlanOffer)
  await press(button(store, 'OK'))
  const deviceList = toDeviceIds(sampleCameras.withFreePlanOffer)
  await expect.poll(() => phone.requests(BIND_CAMERAS)).toMatchObject([{data: {strategyId: id, deviceList}}])
})

test('keeps a camera that another phone has added to the plan meanwhile', async () => {
  const phone = await openPhone()
  const {id} = samplePlans.unusedForTwoCameras
  const store = await openSelection(phone, {id})
  await toggleCameras(store, sampleCameras.withSimCard)
  await press(button(store, 'OK'))
  await waitForText(store, /a lot of mobile data/)

  const addedCamera = sampleCameras.withFreePlanOffer
  const deviceList = [{...addedCamera, deviceName: getCameraName(addedCamera)}]
  await phone.cloud({
    // When the user returns, the first refetch of the plan fails, and its retry finds the added camera.
    nextAnswers: {[FETCH_PLAN]: lostRequest},
    answers: {[FETCH_PLAN]: {strategyInfo: {id, allowDeviceNum: 2}, deviceList}},
  })
  const releasePlan = await phone.holdRequests(FETCH_PLAN)
  await visitHostPage(phone.page)
  // Until the plan has been fetched again, the outdated selection can't be saved.
  await text(store, /a lot of mobile data/).waitFor({state: 'detached'})
  await expect.poll(() => button(store, 'OK').isDisabled()).toBe(true)
  releasePlan()
  await findCamera(store, addedCamera, {checked: true}).waitFor()
  await toggleCameras(store, sampleCameras.withoutPlan)
  await press(button(store, 'OK'))
  const bothCameras = toDeviceIds(addedCamera, sampleCameras.withoutPlan)
  await expect.poll(() => phone.requests(BIND_CAMERAS)).toMatchObject([{data: {deviceList: bothCameras}}])
})

// The setup is for a single camera that is new to the plan.
test("doesn't start the agent setup for a camera that stays on the plan, even as the only one", async () => {
  const phone = await openPhone()
  const store = await openSelection(phone, samplePlans.forFourCameras, sampleCameras.frontDoor)
  // Of the plan's three cameras, only the front door camera stays selected.
  await toggleCameras(store, sampleCameras.withAiInsight, sampleCameras.recorder)
  await press(button(store, 'OK'))
  // The camera's screen opens, because the selection was opened for this camera.
  await waitForText(store, 'Security Report')
  expect(await phone.requests('agent.device.CheckDeviceAgent')).toEqual([])
})

test("stays on the plan's screen and updates its cameras if the user goes back while cameras are being bound", async () => {
  const phone = await openPhone()
  const store = await openSelection(phone, plan)
  await toggleCameras(store, secondCamera, sampleCameras.withFreePlanOffer)
  const releaseCameras = await phone.holdRequests(BIND_CAMERAS)
  await press(button(store, 'OK'))
  await expect.poll(() => phone.requests(BIND_CAMERAS)).toHaveLength(1)
  await press(button(store, 'Back'))
  await press(button(store.getByRole('dialog'), 'OK'))
  await button(store, 'Manage Cameras').waitFor()
  releaseCameras()
  await button(store, getCameraName(sampleCameras.withFreePlanOffer)).waitFor()
  // The list of the user's plans, which has this tab, doesn't open.
  expect(await store.getByRole('tab', {name: 'In Use', exact: true}).count()).toBe(0)
})

test('lets the user bind another camera without waiting for the check for a setup guide', async () => {
  const phone = await openPhone()
  const store = await openSelection(phone, plan)
  // Replace both cameras with a single one, so that the plan has room for another.
  await toggleCameras(store, firstCamera, secondCamera, sampleCameras.withFreePlanOffer)
  // The check for a guide, which follows once the camera is bound, never gets a response.
  await phone.holdRequests('vas.protect.DeviceStrategyListNeutral')
  const releaseCameras = await phone.holdRequests(BIND_CAMERAS)
  await press(button(store, 'OK'))
  await expect.poll(() => phone.requests(BIND_CAMERAS)).toHaveLength(1)
  await press(button(store, 'Back'))
  const leaveWarning = store.getByRole('dialog')
  await leaveWarning.waitFor()
  releaseCameras()
  // The camera is bound now, so the warning closes by itself, although the screen stays open during the check.
  await leaveWarning.waitFor({state: 'detached'})
  expect(await store.getByRole('checkbox').first().isVisible()).toBe(true)
  await press(button(store, 'Back'))
  await press(button(store, 'Manage Cameras'))
  await toggleCameras(store, secondCamera)
  await press(button(store, 'OK'))
  await expect.poll(() => phone.requests(BIND_CAMERAS)).toHaveLength(2)
})

test('asks before moving a camera away from a plan that covers several cameras', async () => {
  const phone = await openPhone()
  const store = await openSelection(phone, samplePlans.paidByCard)
  // Replace one of the plan's two cameras with one from another plan for two.
  await toggleCameras(store, sampleCameras.withCardPlan, sampleCameras.withPlan)
  await press(button(store, 'OK'))
  await waitForText(store, 'Do you want to move them to this plan?')
  await press(button(store, 'Cancel'))
  expect(await phone.requests(BIND_CAMERAS)).toEqual([])
})
