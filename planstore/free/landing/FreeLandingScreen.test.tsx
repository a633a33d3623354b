import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {screen} from '@testing-library/react'
import {test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'

const GET_PLANS = 'vas.protect.UserStrategyPageList'

/** Opens the free offers for a camera. */
const openOffer = (camera: object) => openComponent(PlanStoreRoot, 'vipStrategyFreeStrategy', camera)

test("shows the free plan instead of a bought one that doesn't support the camera", async () => {
  const phone = simulatePhone()
  const unsupportedPlan = {id: 1, grade: 'basic', allowDeviceNum: 1, bindDeviceNum: 0, deviceSupport: false}
  phone.cloud({answers: {[GET_PLANS]: {items: [unsupportedPlan]}}})
  openOffer(sampleCameras.withStarterOffer)
  await screen.findByText(/Congratulations/)
})
