import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, screen} from '@testing-library/react'
import {test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'

test('preselects the free plan that was advertised for its AI features', async () => {
  const phone = simulatePhone()
  const method = 'vas.protect.MultiFreeStrategyDetail'
  const camera = sampleCameras.withTrials
  const {freeRenewGoodsList, ...free} = (await phone.callCloud(method, camera)) as {freeRenewGoodsList: object[]}
  // Put the plan without AI features first, as the first one is preselected by default.
  phone.cloud({answers: {[method]: {...free, freeRenewGoodsList: freeRenewGoodsList.reverse()}}})
  openComponent(PlanStoreRoot, 'vipStrategyServiceDetail', camera)
  await screen.findByText('Try the AI features for free')
  fireEvent.click(screen.getByText('Activate'))
  // Only shown while a plan with AI features is selected.
  await screen.findByText('Alerts that describe what happened')
})
