import {setSwitches} from '@app/workbench/host/shops/planSwitches'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, fireEvent, render, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../app/plugin'
import {containerOf} from '../core/containers'

const status = 'vas.protect.DeviceStrategyListNeutral'
const ext = JSON.stringify({deviceId: 'c14', channelId: '0', productId: 'p-camera'})
const open = (component: string) => render(<PlanStoreRoot component={component} hostProps={{ext}} />)

async function press(id: string) {
  await expect.poll(() => document.getElementById(id)).toBeTruthy()
  fireEvent.click(document.getElementById(id) as HTMLElement)
}

test('no promotion is advertised to a camera before it is known that it can have a plan', async () => {
  const phone = simulatePhone()
  const {unmount} = open('vipStrategyServiceIntroduce')
  await screen.findByText(/^Spring offer/)
  unmount()

  phone.cloud({answers: {[status]: {envelope: {code: 1, desc: 'no'}}}})
  open('vipStrategyServiceIntroduce')
  await screen.findByText('No Plan')
  expect(screen.queryByText(/^Spring offer/)).toBeNull()
})

test("no promotion is advertised to a friend's camera whose plan renews there", async () => {
  const phone = simulatePhone()
  const friends = (renewFlag: boolean) =>
    phone.cloud({answers: {[status]: {deviceInfo: {deviceOwnerId: 'kim'}, strategyList: [{id: 525, renewFlag}]}}})
  friends(false)
  const {unmount} = open('vipStrategyServiceIntroduce')
  await screen.findByText(/^Spring offer/)
  unmount()

  friends(true)
  open('vipStrategyServiceIntroduce')
  const isAnswered = (line: object) => 'method' in line && line.method === status && 'status' in line
  await expect.poll(() => phone.state.log.filter(isAnswered)).toHaveLength(2)
  await act(async () => {})
  expect(screen.queryByText(/^Spring offer/)).toBeNull()
})

test.each([
  ['skipbuy_513a96', 'vipStrategyBuySelectDevice'],
  ['enable_7a7ca9', 'vipStrategyUnUsed'],
])('the plan from before the data was unlimited leads to no further one for the camera: %s', async (answer, name) => {
  const phone = simulatePhone()
  await setSwitches(phone, {unusedPlans: true})
  const plan = {id: 524, strategyStatus: 'using', grade: 'Basic', serviceTime: 2_678_400}
  const camera = {strategyStatus: 'using', deviceInfo: {deviceOwnerId: phone.user}, strategyList: [plan]}
  phone.cloud({answers: {[status]: {...camera, unlimitedFlowFlag: true}}})
  open('vipStrategyServiceDetail')
  await press('vipStrategyServiceDetail_skipfreePackge_85e4d5')
  await press('StrategyList_using_5dad98')
  expect(document.getElementById('StrategyList_buy_f921dc')).toBeNull()

  await press('StrategyDetail_buy_b681a0')
  await press(`vipStrategyServiceDetail_havepackge_${answer}`)
  const route = () => containerOf()?.navigation?.getCurrentRoute()
  await expect.poll(() => route()?.name).toBe(name)
  expect(Object(route()?.params).deviceId).toBeUndefined()
})
