import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {late} from '@app/workbench/cloud/responses'
import {openComponent} from '@app/workbench/test/openComponent'
import {pressButton} from '@app/workbench/test/pressButton'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {PlanStoreRoot} from '../../app/plugin'
import {getContainer} from '../../core/containers'

const FETCH_STATUS = 'vas.protect.DeviceStrategyListNeutral'
const FETCH_BENEFITS = 'vas.goodsInfo.GetCountryRights'
const camera = sampleCameras.withPlan
const unlimitedData = {unlimitedFlowFlag: true}

const getNavigation = () => getContainer()?.navigation
const waitForScreen = (name: string) => expect.poll(() => getNavigation()?.getCurrentRoute()?.name).toBe(name)

test("closes a shop that a link opened, after explaining that the camera can't have a plan", async () => {
  const phone = simulatePhone()
  phone.cloud({answers: {[FETCH_STATUS]: unlimitedData}})
  openComponent(PlanStoreRoot, 'vipStrategyGoods', camera)
  await screen.findByText(/This camera runs on unlimited mobile data/)
  await pressButton('Got It')
  await expect.poll(() => phone.calls('common/exitRnContainer')).toHaveLength(1)
})

test("after the notice, returns to the plan's details if they opened the shop", async () => {
  const phone = simulatePhone()
  phone.cloud({answers: {[FETCH_STATUS]: unlimitedData}})
  const {id: strategyId} = samplePlans.endingSoonForTwoCameras
  openComponent(PlanStoreRoot, 'vipStrategyStrategyDetail', {...camera, strategyId})
  await pressButton('Subscribe')
  await waitForScreen('vipStrategyGoods')
  await pressButton('Got It')
  await waitForScreen('vipStrategyStrategyDetail')
})

test('shows the notice only after the user returns to the shop, even if the response arrives earlier', async () => {
  const phone = simulatePhone()
  phone.cloud({answers: {[FETCH_STATUS]: late(500, unlimitedData), [FETCH_BENEFITS]: late(1500)}})
  openComponent(PlanStoreRoot, 'vipStrategyGoods', camera)
  await waitForScreen('vipStrategyGoods')
  act(() => getNavigation()?.navigate('vipStrategyGoodsEquity', {buttonText: 'select'}))
  // The comparison shows this button only after its own response, which arrives later than the status.
  await screen.findByText('Select')
  expect(screen.queryByText('Got It')).toBeNull()
  act(() => getNavigation()?.goBack())
  await screen.findByText('Got It')
})

test("doesn't fetch the device status again after the landing screen has fetched it", async () => {
  const phone = simulatePhone()
  openComponent(PlanStoreRoot, 'vipStrategyServiceDetail', {
    // For a camera without a plan or a free offer, the landing screen of this entry point opens the shop.
    ...sampleCameras.withoutPlan,
    enter_from: 'live_VasRecommend_ServiceCard',
  })
  await screen.findByText('Annual plan')
  expect(phone.requests(FETCH_STATUS)).toHaveLength(1)
})
