import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, fireEvent, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'

const FETCH_CAMERA_PLANS = 'vas.protect.DeviceStrategyListNeutral'
/** Returns the unused plans that renew in the App Store. */
const FETCH_RENEWING_PLANS = 'vas.protect.UserStrategyListFilter'
const {fromOtherUser} = samplePlans
const open = (component: string) => openComponent(PlanStoreRoot, component, sampleCameras.withPlan)

test("shows no promotion for a friend's shared camera whose plan renews", async () => {
  const phone = simulatePhone()
  function setFriendsPlan({renewFlag}: {renewFlag: boolean}) {
    const strategyList = [{id: fromOtherUser.id, renewFlag}]
    phone.cloud({answers: {[FETCH_CAMERA_PLANS]: {deviceInfo: {deviceOwnerId: 'kim'}, strategyList}}})
  }
  setFriendsPlan({renewFlag: false})
  const {unmount} = open('vipStrategyServiceIntroduce')
  await screen.findByText(/^Spring offer/)
  unmount()

  setFriendsPlan({renewFlag: true})
  open('vipStrategyServiceIntroduce')
  await expect.poll(() => phone.requests(FETCH_CAMERA_PLANS)).toMatchObject([{status: 200}, {status: 200}])
  // Let the screen render the response.
  await act(async () => {})
  expect(screen.queryByText(/^Spring offer/)).toBeNull()
})

test('leads from the reminder of unused plans that renew to the list of plans if there are several', async () => {
  // Only their number matters: if there were one plan, the reminder would open its details.
  const items = [{id: 1}, {id: 2}]
  simulatePhone().cloud({answers: {[FETCH_RENEWING_PLANS]: {items}}})
  open('vipStrategyServiceIntroduce')
  fireEvent.click(await screen.findByText('View details'))
  await screen.findByText('Not in Use')
})

test.each([
  ['in the introduction', 'vipStrategyServiceIntroduce'],
  ["on the camera's screen", 'vipStrategyServiceDetail'],
])('opens the store on the grade that the user last viewed %s', async (_case, component) => {
  const phone = simulatePhone()
  const answers = {
    [FETCH_CAMERA_PLANS]: {strategyStatus: 'notExist', deviceInfo: {deviceOwnerId: phone.user}},
    // No unused plan, because the app would offer it before opening the store.
    'vas.protect.UserStrategyPageList': {items: []},
  }
  phone.cloud({answers})
  open(component)
  fireEvent.click(await screen.findByRole('tab', {name: 'Plus'}))
  fireEvent.click(await screen.findByText('Subscribe'))
  await screen.findByText('Total:')
  expect(screen.getByRole('tab', {selected: true}).textContent).toBe('Plus')
})
