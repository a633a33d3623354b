import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {late} from '@app/workbench/cloud/responses'
import {openComponent} from '@app/workbench/test/openComponent'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, fireEvent, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {getContainer} from '../../core/containers'
import {navigateTo} from '../../core/navigation'

const status = 'vas.protect.DeviceStrategyListNeutral'
const open = (component: string, params: object = sampleCameras.withPlan) =>
  openComponent(PlanStoreRoot, component, params)

async function press(id: string) {
  await expect.poll(() => document.getElementById(id)).toBeTruthy()
  fireEvent.click(document.getElementById(id) as HTMLElement)
}

test("explains that a camera with unlimited mobile data can't have a plan, then closes the shop", async () => {
  const phone = simulatePhone()
  const {id} = samplePlans.endingSoonForTwoCameras
  const plan = {id, strategyStatus: 'using', grade: 'Basic', serviceTime: 2_678_400}
  const camera = {strategyStatus: 'using', deviceInfo: {deviceOwnerId: phone.user}, strategyList: [plan]}
  phone.cloud({answers: {[status]: {...camera, unlimitedFlowFlag: true}}})
  const {unmount} = open('vipStrategyServiceDetail')
  // The buy button on an existing plan's details opens the shop without checking for unlimited mobile data.
  await press('vipStrategyServiceDetail_skipfreePackge_85e4d5')
  await press('StrategyList_using_5dad98')
  await press('StrategyDetail_buy_b681a0')
  fireEvent.click(await screen.findByText('Got It'))
  const route = () => getContainer()?.navigation?.getCurrentRoute()?.name
  await expect.poll(route).toBe('vipStrategyStrategyDetail')
  unmount()

  // A link can also open the shop without that check.
  open('vipStrategyGoods')
  fireEvent.click(await screen.findByText('Got It'))
  await expect.poll(() => phone.calls('common/exitRnContainer')).toHaveLength(1)
})

test('shows the notice only after the user returns to the shop, even if the response arrives earlier', async () => {
  const phone = simulatePhone()
  phone.cloud({answers: {[status]: late(500, {unlimitedFlowFlag: true})}})
  open('vipStrategyGoods')
  const stack = () => getContainer()?.navigation
  await expect.poll(() => stack()?.getCurrentRoute()?.name).toBe('vipStrategyGoods')
  act(() => navigateTo(stack() as never, 'vipStrategyGoodsEquity'))
  await expect.poll(() => phone.requests(status)).toMatchObject([{status: 200}])
  await act(async () => {})
  expect(screen.queryByText('Got It')).toBeNull()
  act(() => stack()?.goBack())
  await screen.findByText('Got It')
})

test("doesn't fetch the device status again after the landing screen has fetched it", async () => {
  const phone = simulatePhone()
  open('vipStrategyServiceDetail', {
    ...sampleCameras.addableByAppStoreUpgrade,
    enter_from: 'live_VasRecommend_ServiceCard',
  })
  await screen.findByText('Annual plan')
  expect(phone.requests(status)).toHaveLength(1)
})
