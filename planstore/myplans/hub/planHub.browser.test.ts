import {getCameraName} from '@app/workbench/cloud/household/getCameraName'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {button, press, text, visitHostPage, waitForStoredText, waitForText} from '@app/workbench/test/browserHelpers'
import {type BrowserPhone, openPhone} from '@app/workbench/test/openPhone'
import type {Locator} from 'playwright-core'
import {expect, test} from 'vitest'

const FETCH_CAMERAS = 'vas.protect.DeviceStrategyStatusPageListNeutral'
const FETCH_PLANS = 'vas.protect.UserStrategyPageChargeCollect'
const FETCH_OFFERS = 'vas.goodsInfo.GetBatchConsumerGoods'

const openHub = (phone: BrowserPhone) => phone.open('planstore', 'vipStrategyIndex')

/** Finds the cards of the user's plans, which say how many cameras they cover. */
const findPlans = (hub: Locator) => button(hub, / \d\/\d /)
const pressCamera = (hub: Locator, camera: {deviceId: string}) =>
  press(hub.getByRole('checkbox', {name: getCameraName(camera)}))

test('shows more plans and cameras on request until the user visits a plan', async () => {
  const phone = await openPhone()
  const hub = await openHub(phone)
  const plans = findPlans(hub)
  const cameras = hub.getByRole('checkbox')
  await expect.poll(() => plans.count()).toBe(3)
  const firstCameraCount = await cameras.count()
  const morePlans = button(hub, 'More').first()
  await press(morePlans)
  await expect.poll(() => plans.count()).toBeGreaterThan(3)
  const moreCameras = button(hub, 'More').last()
  await press(moreCameras)
  await expect.poll(() => cameras.count()).toBeGreaterThan(firstCameraCount)

  await press(plans.first())
  await button(hub, 'Manage Cameras').waitFor()
  await press(button(hub, 'Back'))
  await expect.poll(() => plans.count()).toBe(3)
  await expect.poll(() => cameras.count()).toBe(firstCameraCount)
  await phone.expectNoErrors()
})

test('shows the cameras only after the plans, which would otherwise push them down', async () => {
  const phone = await openPhone()
  const releasePlans = await phone.holdRequests(FETCH_PLANS)
  const hub = await openHub(phone)
  await expect.poll(() => phone.requests(FETCH_CAMERAS)).toMatchObject([{status: 200}])
  // Long enough for the cameras to render.
  await phone.page.waitForTimeout(500)
  const camera = getCameraName(sampleCameras.withSimCard)
  expect(await text(hub, camera).count()).toBe(0)
  releasePlans()
  await waitForText(hub, camera)
})

test('asks for confirmation before opening a free plan that would use mobile data', async () => {
  const phone = await openPhone({system: 'android'})
  const hub = await openHub(phone)
  await press(button(hub, `${getCameraName(sampleCameras.withSimCard)} Free trial`))
  await waitForText(hub, /will use a lot of mobile data/)
  await press(button(hub, 'Cancel'))
  await hub.getByRole('heading', {name: 'My Cameras'}).waitFor()
})

// Nobody can subscribe twice in the App Store, so the upgrade adds the camera to the user's subscription.
test('on iOS, offers an upgrade instead of a free plan to a user with an App Store subscription', async () => {
  const phone = await openPhone({system: 'ios'})
  const hub = await openHub(phone)
  const upgrade = button(hub, `${getCameraName(sampleCameras.withFreePlanOffer)} Upgrade Your Plan`)
  await press(upgrade)
  await waitForText(hub, 'Your new plan:')
})

test("on iOS, checks for upgrades without requesting each camera's status", async () => {
  const phone = await openPhone({system: 'ios'})
  const hub = await openHub(phone)
  await waitForText(hub, 'Upgrade Your Plan')
  // The camera list already contains the number of lenses, which the check needs.
  expect(await phone.requests('vas.protect.DeviceStrategyListNeutral')).toEqual([])
})

test('offers plans that cover each lens of the selected cameras', async () => {
  const phone = await openPhone()
  const hub = await openHub(phone)
  const cameraWithTwoLenses = getCameraName(sampleCameras.withTwoLenses)
  await pressCamera(hub, sampleCameras.withFreePlanOffer)
  // This camera stays hidden until its second lens has been loaded, too.
  expect(await text(hub, cameraWithTwoLenses).count()).toBe(0)
  await press(button(hub, 'More').last())
  await pressCamera(hub, sampleCameras.withTwoLenses)
  await press(button(hub, 'Subscribe'))
  // For the three lenses, the smallest plan on sale covers four. A plan for two would cost less.
  const monthlyPriceForFour = 'US$14.97'
  await waitForText(hub, monthlyPriceForFour)
})

/** Replaces the user's cameras in the hub. */
const setCameras = (phone: BrowserPhone, deviceList: object[]) =>
  phone.cloud({answers: {[FETCH_CAMERAS]: {deviceList}}})

test('sells a plan for the cameras selected when the dialog opened, even if they have been deselected since', async () => {
  const phone = await openPhone({system: 'android'})
  const camera = sampleCameras.withSimCardAfterExpiry
  // The server marks cameras with a SIM card as `fourBall`.
  await setCameras(phone, [{...camera, deviceName: 'Garden', fourBall: true}])
  const hub = await openHub(phone)
  const row = hub.getByRole('checkbox', {name: 'Garden'})
  await press(row)
  await press(button(hub, 'Subscribe'))
  await waitForText(hub, /will use a lot of mobile data/)
  // Returning to the hub deselects all cameras.
  await visitHostPage(phone.page)
  await expect.poll(() => row.getAttribute('aria-checked')).toBe('false')
  await press(button(hub, 'OK'))
  const {deviceId} = camera
  await expect.poll(() => phone.requests(FETCH_OFFERS)).toMatchObject([{data: {deviceList: [{deviceId}]}}])
})

test("doesn't sell a plan for cameras of the cached hub that are gone or have a renewing plan by now", async () => {
  const phone = await openPhone()
  /** The only camera for which the user can still buy a plan. */
  const garden = {...sampleCameras.encrypted, deviceName: 'Garden'}
  /** Gets a renewing plan between the visits. */
  const garage = {...sampleCameras.withSimCardAfterExpiry, deviceName: 'Garage'}
  const removed = {...sampleCameras.recordingEvents, deviceName: 'Removed camera'}
  await setCameras(phone, [garden, garage, removed])
  await openHub(phone)
  await waitForStoredText(phone.page, removed.deviceName)
  await phone.close()

  await setCameras(phone, [garden, {...garage, currentRenewFlag: true}])
  const releaseCameras = await phone.holdRequests(FETCH_CAMERAS)
  const hub = await openHub(phone)
  await press(hub.getByRole('checkbox', {name: garage.deviceName}))
  await press(hub.getByRole('checkbox', {name: removed.deviceName}))
  releaseCameras()
  await text(hub, removed.deviceName).waitFor({state: 'detached'})
  await press(hub.getByRole('checkbox', {name: garden.deviceName}))
  await press(button(hub, 'Subscribe'))
  await waitForText(hub, 'Annual plan')
  const [request] = await phone.requests(FETCH_OFFERS)
  expect(request?.data).toMatchObject({deviceList: [{deviceId: garden.deviceId}]})
})

test('opens the unused plans from an empty hub', async () => {
  const phone = await openPhone()
  await phone.setPlans({unusedPlans: true})
  await phone.cloud({answers: {[FETCH_PLANS]: {vipList: [], aiInsightList: []}, [FETCH_CAMERAS]: {deviceList: []}}})
  const hub = await openHub(phone)
  await press(button(hub, 'Unused Plans'))
  await hub.getByRole('checkbox').first().waitFor()
})
