import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {createScreen} from '@app/workbench/test/createScreen'
import {signIn} from '@app/workbench/test/signIn'
import {useRoute} from '@react-navigation/native'
import {render, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {RoutesContext} from '../../common/EmbeddedScreen'
import {caches} from '../../core/caches'
import type {RouteName} from '../../core/routes'
import type {DeviceRef} from '../../core/types'
import {DeviceLandingScreen} from './DeviceLandingScreen'

const createScreenStub = (name: RouteName) => async () => () => {
  const {startTime} = Object(useRoute().params)
  return <>{`${name} ${startTime ? 'first' : 'later'}`}</>
}
const routes = {
  vipStrategyServiceDetail: createScreenStub('vipStrategyServiceDetail'),
  vipStrategyGoods: createScreenStub('vipStrategyGoods'),
}

async function open(camera: DeviceRef, lastPage?: 'Goods') {
  const phone = await signIn()
  await phone.cloud({delayMs: 100})
  if (lastPage) caches.deviceMiddleStoreNew.write(camera, {data: lastPage})
  render(
    <RoutesContext value={routes}>
      <DeviceLandingScreen />
    </RoutesContext>,
    {wrapper: createScreen({params: camera}).wrapper},
  )
  return {phone, getCachedPage: () => caches.deviceMiddleStoreNew.read(camera)?.data}
}

test("shows the screen of the last visit until the server's response calls for another one", async () => {
  const {getCachedPage} = await open(sampleCameras.frontDoor, 'Goods')
  await screen.findByText('vipStrategyGoods first')
  await screen.findByText('vipStrategyServiceDetail later')
  expect(getCachedPage()).toBe('deviceManage')
})

test("opens the camera's service screen after a failed request, and doesn't cache that decision", async () => {
  const {phone, getCachedPage} = await open(sampleCameras.withPlanEndingSoon)
  phone.set({network: 'none'})
  await screen.findByText('vipStrategyServiceDetail first')
  expect(getCachedPage()).toBeUndefined()
})
