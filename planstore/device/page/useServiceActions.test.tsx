import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {fireEvent, render, screen, waitFor} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'

const serviceTime = 2_678_400
const plus = {id: 7, grade: 'Plus', serviceTime, endTime: '2126/12/31'}
const addOn = (renewFlag: boolean) => ({
  strategyStatus: 'notExist',
  aiInsightInfo: {strategyStatus: 'expiring', strategyInfo: {serviceTime, renewFlag}},
})

test.each([
  ['an expiring plan', {strategyStatus: 'soonExpired', strategyList: [plus]}, 'Basic'],
  ['an expiring add-on', addOn(false), 'No Plan'],
  ['a renewing add-on', addOn(true), 'Basic'],
])(
  'for a camera with a memory card and %s, "Subscribe" opens the matching tab of the shop',
  async (_case, status, tab) => {
    const phone = simulatePhone()
    const camera = {deviceId: 'c7', channelId: '0', productId: 'p-camera'}
    const answer = {deviceInfo: {...camera, deviceOwnerId: phone.user, sdcardStatus: 'normal'}, ...status}
    phone.cloud({
      answers: {
        'vas.protect.DeviceStrategyListNeutral': answer,
        // No unused plans, as they would be offered first.
        'vas.protect.UserStrategyPageList': {items: []},
      },
    })
    render(<PlanStoreRoot component="vipStrategyServiceDetail" hostProps={{ext: JSON.stringify(camera)}} />)
    fireEvent.click(await screen.findByText('Subscribe'))
    const chosen = () => document.querySelector('[role=tab][aria-selected=true]')?.textContent
    await waitFor(() => expect(chosen()).toBe(tab))
  },
)

test.each([
  ['paid offer', {}, 'Annual plan', 'Save US$11.96'],
  [
    'free month',
    {strategyStatus: 'expired', firstPeriodFree: true},
    'First Month Free',
    /^After the 31-day free trial/,
  ],
])('continues with the tapped %s after the question about mobile data', async (_what, plans, tapped, next) => {
  const status = {strategyStatus: 'notExist', fourBall: true, ...plans}
  simulatePhone().cloud({answers: {'vas.protect.DeviceStrategyListNeutral': status}})
  const ext = JSON.stringify({deviceId: 'c16', channelId: '0', productId: 'p-camera'})
  render(<PlanStoreRoot component="vipStrategyServiceDetail" hostProps={{ext}} />)
  const [offer] = await screen.findAllByText(tapped)
  fireEvent.click(offer as HTMLElement)
  fireEvent.click(await screen.findByText('OK'))
  await screen.findByText(next)
})
