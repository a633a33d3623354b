import {NO_ACCESS} from '@app/runtime/errors/errorCode'
import {ONE_DAY} from '@app/services/base/cacheList'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {refusal, serverError} from '@app/workbench/cloud/responses'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {screen, waitFor} from '@testing-library/react'
import {afterEach, expect, test, vi} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {planChanges} from '../../core/planChanges'

const GET_CAMERA_STATUS = 'vas.protect.DeviceStrategyListNeutral'

afterEach(() => void vi.useRealTimers())

test('shows an error for a camera that is no longer shared with the user', async () => {
  const phone = simulatePhone()
  phone.cloud({answers: {[GET_CAMERA_STATUS]: refusal(NO_ACCESS)}})
  openComponent(PlanStoreRoot, 'vipStrategyServiceDetail', sampleCameras.withPlan)
  await screen.findByText('Failed to load. Please try again.')
  expect(screen.queryByText('Refresh')).not.toBeNull()
})

/** Opens a camera to cache its data. Reopens it after a change of another camera's plan, but can't load it. */
async function reopenAfterPlanChange({elapsedMs}: {elapsedMs: number}) {
  const phone = simulatePhone()
  const openCamera = () => openComponent(PlanStoreRoot, 'vipStrategyServiceDetail', sampleCameras.withMemoryCard)
  const {unmount} = openCamera()
  await screen.findByText('Subscribe')
  unmount()

  planChanges.record(samplePlans.endingSoon.id)
  phone.cloud({delayMs: 500, answers: {[GET_CAMERA_STATUS]: serverError}})
  vi.setSystemTime(Date.now() + elapsedMs)
  openCamera()
  await screen.findByRole('progressbar')
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull())
}

// Cameras can move between plans, so this one may have just got a plan that its cached data lacks.
test("sells nothing for a camera that can't be loaded right after a plan change", async () => {
  await reopenAfterPlanChange({elapsedMs: 0})
  expect(screen.queryByText('Refresh')).not.toBeNull()
  expect(screen.queryByText('Subscribe')).toBeNull()
})

test("shows the cached data of a camera that can't be loaded a day after a plan change", async () => {
  await reopenAfterPlanChange({elapsedMs: ONE_DAY})
  expect(screen.queryByText('Subscribe')).not.toBeNull()
  expect(screen.queryByText('Refresh')).toBeNull()
})

test('shows body-shape detection as soon as a shared camera belongs to the user', async () => {
  const phone = simulatePhone()
  const status = (await phone.callCloud(GET_CAMERA_STATUS, sampleCameras.frontDoor)) as {deviceInfo: object}
  const sharedStatus = {...status, deviceInfo: {...status.deviceInfo, deviceOwnerId: 'friend'}}
  phone.cloud({answers: {[GET_CAMERA_STATUS]: sharedStatus}})
  const openCamera = () => openComponent(PlanStoreRoot, 'vipStrategyServiceDetail', sampleCameras.frontDoor)
  const {unmount} = openCamera()
  await screen.findByText('In Use')
  unmount()

  // The camera is the user's own now, but cached as shared, without its detection setting.
  phone.cloud({answers: {}})
  openCamera()
  await screen.findByText('Body-Shape Detection')
})
