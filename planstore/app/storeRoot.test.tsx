import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {samplePlans} from '@app/workbench/cloud/planstore/data/samplePlans'
import {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, fireEvent, render, screen} from '@testing-library/react'
import {DeviceEventEmitter} from 'react-native'
import {expect, test} from 'vitest'
import {showRefusalNotice} from '../common/pay/refusals/showRefusalNotice'
import {type Container, containers, getContainer} from '../core/containers'
import {PlanStoreRoot} from './plugin'

const ext = JSON.stringify({...sampleCameras.withoutPlan, strategyId: samplePlans.forFourCameras.id})
const open = async (component: string, containerKey: string) => {
  const root = render(<PlanStoreRoot component={component} hostProps={{containerKey, ext}} />)
  await expect.poll(() => getContainer()?.navigation?.getCurrentRoute()?.name).toBe(component)
  return {...root, own: getContainer()}
}

test('keeps the dialogs and screens of two containers separate, even after one is closed', async () => {
  const phone = simulatePhone()
  const shop = await open('vipStrategyRenewInfo', 'a')
  const settings = await open('vipStrategySetting', 'b')
  expect(containers()).toEqual([shop.own, settings.own])

  act(() => void showRefusalNotice({failure: {code: 13404, data: '{"orderNo":"9001"}'}}, shop.own as Container))
  settings.unmount()
  expect(containers()).toEqual([shop.own])
  const state = 'SBRNContainerStateChangeEventOnResume'
  act(() => void DeviceEventEmitter.emit('SBRNContainerOnStateChange', {containerKey: 'a', state}))
  fireEvent.click(await screen.findByText('View details'))
  expect(phone.calls('common/startModule')).toMatchObject([{params: {mn: 'VasOrderDetail'}}])

  act(() => shop.own?.navigation?.reset({index: 0, routes: [{name: 'GiftStrategy'}]}))
  await expect.poll(() => shop.own?.navigation?.getCurrentRoute()?.name).toBe('GiftStrategy')
})
