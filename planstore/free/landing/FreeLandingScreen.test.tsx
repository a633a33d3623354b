import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {serverError} from '@app/workbench/cloud/responses'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'

const GET_CAMERA_STATUS = 'vas.protect.DeviceStrategyListNeutral'
const GET_PLANS = 'vas.protect.UserStrategyPageList'

/** Opens the free offers for a camera. */
const openOffer = (camera: object) => openComponent(PlanStoreRoot, 'vipStrategyFreeStrategy', camera)

test("offers no App Store upgrade while the camera's number of lenses is unknown", async () => {
  const phone = simulatePhone()
  phone.cloud({answers: {[GET_CAMERA_STATUS]: serverError}})
  openOffer(sampleCameras.addableByAppStoreUpgrade)
  const refresh = await screen.findByText('Refresh')
  expect(screen.queryByText('Upgrade Your Plan')).toBeNull()

  phone.cloud({answers: {}})
  fireEvent.click(refresh)
  await screen.findByText('Upgrade Your Plan')
})

test("offers a free plan even if the request for the camera's status fails", async () => {
  const phone = simulatePhone()
  phone.cloud({answers: {[GET_CAMERA_STATUS]: serverError}})
  openOffer(sampleCameras.withStarterOffer)
  await screen.findByText(/Congratulations/)
})

test("shows the free plan instead of a bought one that doesn't support the camera", async () => {
  const phone = simulatePhone()
  const unsupportedPlan = {id: 1, grade: 'basic', allowDeviceNum: 1, bindDeviceNum: 0, deviceSupport: false}
  phone.cloud({answers: {[GET_PLANS]: {items: [unsupportedPlan]}}})
  openOffer(sampleCameras.withStarterOffer)
  await screen.findByText(/Congratulations/)
})

test('offers the App Store upgrade even if the check for the App Store failed at startup', async () => {
  const phone = simulatePhone()
  phone.refuseNextCall({path: 'pay/supportApplePay'})
  openOffer(sampleCameras.addableByAppStoreUpgrade)
  await screen.findByText('Upgrade Your Plan')
})
