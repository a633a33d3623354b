import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {screen, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {getPurchaseFacts} from '../../common/buying/purchaseChecks'

test("doesn't offer an unused plan to a camera with more lenses than the plan covers", async () => {
  const phone = simulatePhone()
  const planForOneLens = {id: 1, allowDeviceNum: 1, bindDeviceNum: 0}
  const cameraWithTwoLenses = {multiView: '2'}
  const page = {items: [planForOneLens], deviceInfo: cameraWithTwoLenses}
  phone.cloud({answers: {'vas.protect.UserStrategyPageList': page}})
  // The plan of this camera doesn't renew, so the user can get another one.
  const camera = sampleCameras.withPlanEndingSoon
  openComponent(PlanStoreRoot, 'vipStrategyIndex', {routeName: 'vipStrategyStrategyList', ...camera})
  await screen.findByText('Subscribe')
  // Wait until the screen has checked for unused plans.
  await waitFor(() => expect(getPurchaseFacts(camera).unused).toBe(false))
  expect(screen.queryByText('Unused Plans')).toBeNull()
})
