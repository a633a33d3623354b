import {getCameraName} from '@app/workbench/cloud/household/getCameraName'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {lostRequest, lostResponse, serverError} from '@app/workbench/cloud/responses'
import {button, press, text, waitForText} from '@app/workbench/test/browserHelpers'
import {type BrowserPhone, openPhone} from '@app/workbench/test/openPhone'
import type {Locator} from 'playwright-core'
import {expect, test} from 'vitest'

const GET_CAMERA_STATUS = 'vas.protect.DeviceStrategyListNeutral'
const GET_OPERATOR_PLAN = 'strategy.storage.GetIspDevInfo'
const ACTIVATE_OPERATOR_PLAN = 'vas.protect.ObtainIspStrategy'

/** Only OEM editions ask whether a network operator provides the camera's plan. */
const openOemPhone = () => openPhone({edition: 'oem'})
const openCamera = (phone: BrowserPhone) =>
  phone.open('planstore', 'vipStrategyServiceDetail', sampleCameras.withOperatorPlan)
/** Skips the guide through the camera's benefits, which opens by itself. */
const skipGuide = (camera: Locator) => press(button(camera, 'Skip'))

test("the guide also opens if the network operator's response arrives before the camera's plans", async () => {
  const phone = await openOemPhone()
  const releaseStatus = await phone.holdRequests(GET_CAMERA_STATUS)
  const camera = await openCamera(phone)
  await expect.poll(() => phone.requests(GET_OPERATOR_PLAN)).toMatchObject([{status: 200}])
  releaseStatus()
  await skipGuide(camera)
})

test("offers only the network operator's plan, even if the first request for it was lost", async () => {
  const phone = await openOemPhone()
  await phone.cloud({nextAnswers: {[GET_OPERATOR_PLAN]: lostRequest}})
  const camera = await openCamera(phone)
  await skipGuide(camera)
  await button(camera, 'Activate').waitFor()
  expect(await text(camera, 'Subscribe').count()).toBe(0)
})

/**
 * Activates the plan, but the response is lost, and the check whether the plan is active fails. The screen reports a
 * failure and still offers the plan.
 */
async function activateWithoutResponse(phone: BrowserPhone, camera: Locator) {
  const answers = {[GET_OPERATOR_PLAN]: serverError}
  await phone.cloud({nextAnswers: {[ACTIVATE_OPERATOR_PLAN]: lostResponse}, answers})
  await press(button(camera, 'Activate'))
  await press(button(camera, 'OK'))
  await waitForText(camera, /Network unavailable/)
}

test("reports success if the user activates a network operator's plan again that is already active", async () => {
  const phone = await openOemPhone()
  const camera = await openCamera(phone)
  await skipGuide(camera)
  await activateWithoutResponse(phone, camera)
  await press(button(camera, 'Activate'))
  // From now on, the server responds to the check whether the plan is active.
  await phone.cloud({answers: {}})
  await press(button(camera, 'OK'))
  await waitForText(camera, 'Claimed Successfully')
})

test("notifies the host app of an activated plan, as the host's pages may now show other offers", async () => {
  const phone = await openOemPhone()
  const camera = await openCamera(phone)
  await skipGuide(camera)
  await press(button(camera, 'Activate'))
  await press(button(camera, 'OK'))
  await expect.poll(() => phone.calls('noticeNative/cloudStrategyStateChange')).toHaveLength(1)
})

test("doesn't offer a network operator's plan again while the screen reloads after its activation", async () => {
  const phone = await openOemPhone()
  const camera = await openCamera(phone)
  await skipGuide(camera)
  await press(button(camera, 'Activate'))
  await press(button(camera, 'OK'))
  await waitForText(camera, 'Claimed Successfully')
  await phone.holdRequests(GET_CAMERA_STATUS)
  await press(button(camera, 'Done'))
  await camera.getByRole('progressbar').waitFor()
  expect(await text(camera, 'Activate').count()).toBe(0)
})

test("reloads the camera's screen after the activation, even if the user has left and reopened it meanwhile", async () => {
  const phone = await openOemPhone()
  // Opens the camera from the screen of its other plan, so that there is a screen to go back to.
  const {id: strategyId} = samplePlans.endingSoonForTwoCameras
  const store = await phone.open('planstore', 'vipStrategyStrategyDetail', {strategyId})
  const cameraRow = text(store, getCameraName(sampleCameras.withOperatorPlan)).first()
  const activate = text(store, 'Activate')
  const confirm = button(store, 'OK')
  await press(cameraRow)
  await skipGuide(store)
  await press(activate)
  const releaseActivation = await phone.holdRequests(ACTIVATE_OPERATOR_PLAN)
  await press(confirm)
  await confirm.waitFor({state: 'detached'})
  await expect.poll(() => phone.requests(ACTIVATE_OPERATOR_PLAN)).toHaveLength(1)
  await phone.back()
  await activate.waitFor({state: 'detached'})

  // The user opens the camera again, which still offers the plan until the activation has ended.
  await press(cameraRow)
  await activate.waitFor()
  releaseActivation()
  await activate.waitFor({state: 'detached'})
})
