import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, screen, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {MONTH} from '../../core/goods/durations'

const {withMemoryCard, withTrialsAfterExpiry} = sampleCameras

/** Opens the service screen of a camera for which the server returns this plan status. */
function openServiceScreen(camera: object, planStatus: object) {
  simulatePhone().cloud({
    answers: {
      'vas.protect.DeviceStrategyListNeutral': planStatus,
      // No unused plans, as they would be offered first.
      'vas.protect.UserStrategyPageList': {items: []},
    },
  })
  openComponent(PlanStoreRoot, 'vipStrategyServiceDetail', camera)
}

const expiringPlan = {strategyStatus: 'soonExpired', strategyList: [{serviceTime: MONTH}]}
const expiringAddOn = ({renewFlag}: {renewFlag: boolean}) => ({
  strategyStatus: 'notExist',
  aiInsightInfo: {strategyStatus: 'expiring', strategyInfo: {serviceTime: MONTH, renewFlag}},
})

// For a camera with a memory card, the shop preselects the tab "No Plan" by default, which sells only the add-on.
test.each([
  ['a plan if the camera has one now', {planStatus: expiringPlan, tab: 'Basic'}],
  ['a plan if the camera has an add-on that renews', {planStatus: expiringAddOn({renewFlag: true}), tab: 'Basic'}],
  [
    '"No Plan" if the camera only has an add-on that ends',
    {planStatus: expiringAddOn({renewFlag: false}), tab: 'No Plan'},
  ],
])('for a camera with a memory card, the shop preselects %s', async (_case, {planStatus, tab}) => {
  openServiceScreen(withMemoryCard, planStatus)
  fireEvent.click(await screen.findByText('Subscribe'))
  await waitFor(() => expect(screen.getByRole('tab', {selected: true}).textContent).toBe(tab))
})

const usesMobileData = {fourBall: true}

test('after the warning about mobile data, the shop preselects the offer that was tapped', async () => {
  openServiceScreen(withTrialsAfterExpiry, {strategyStatus: 'notExist', ...usesMobileData})
  fireEvent.click(await screen.findByText('Annual plan'))
  fireEvent.click(await screen.findByText('OK'))
  await waitFor(() => expect(screen.getByRole('radio', {checked: true}).textContent).toContain('Annual plan'))
})

test('after the warning about mobile data, "First Month Free" opens the free trial', async () => {
  openServiceScreen(withTrialsAfterExpiry, {strategyStatus: 'expired', firstPeriodFree: true, ...usesMobileData})
  const recommendedPlan = await screen.findByRole('button', {name: /^First Month Free.*Monthly plan/})
  fireEvent.click(recommendedPlan)
  fireEvent.click(await screen.findByText('OK'))
  await screen.findByText(/^After the 31-day free trial/)
})
