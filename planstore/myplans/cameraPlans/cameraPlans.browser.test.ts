import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {button, press} from '@app/workbench/test/browserHelpers'
import {openPhone} from '@app/workbench/test/openPhone'
import {test} from 'vitest'

test('shows "Unused Plans" in a camera\'s plan list at once if the camera\'s screen has checked for them', async () => {
  const phone = await openPhone()
  await phone.setPlans({unusedPlans: true})
  const store = await phone.open('planstore', 'vipStrategyServiceDetail', sampleCameras.withPlanEndingSoon)
  await button(store, 'Skip').waitFor()
  // The plan list also checks for unused plans. Leave that unanswered, so that only the earlier check counts.
  await phone.holdRequests('vas.protect.UserStrategyPageList')
  // A guide and a reminder cover the camera's screen.
  await press(button(store, 'Skip'))
  await press(button(store, 'Later'))
  // The card of the camera's plan leads to the plan list. It's named after the cloud service.
  const planCard = button(store, 'virove dero')
  await press(planCard)
  await button(store, 'Unused Plans').waitFor()
})
