import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {createScreen} from '@app/workbench/test/createScreen'
import {signIn} from '@app/workbench/test/signIn'
import {useRoute} from '@react-navigation/native'
import {render, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {RoutesContext} from '../../common/EmbeddedScreen'
import {caches} from '../../core/caches'
import type {DeviceRef} from '../../core/types'
import {DeviceLandingScreen} from './DeviceLandingScreen'

/** Replaces a screen. Only the first screen that the landing shows gets a start time, to measure its load time. */
function ScreenStub({name}: {name: string}) {
  const {startTime} = Object(useRoute().params)
  return <>{startTime ? `${name}, with start time` : name}</>
}
const ServiceStub = () => <ScreenStub name="Service screen" />
const ShopStub = () => <ScreenStub name="Shop" />
const routes = {
  vipStrategyServiceDetail: async () => ServiceStub,
  vipStrategyGoods: async () => ShopStub,
}

interface LandingOptions {
  camera: DeviceRef
  /** Screen that was shown on the last visit. */
  cachedScreen?: 'Goods'
  isOffline?: boolean
}

async function openLanding({camera, cachedScreen, isOffline = false}: LandingOptions) {
  const phone = await signIn()
  if (isOffline) phone.set({network: 'none'})
  await phone.cloud({delayMs: 100})
  if (cachedScreen) caches.deviceMiddleStoreNew.write(camera, {data: cachedScreen})
  const {wrapper} = createScreen({params: camera})
  render(
    <RoutesContext value={routes}>
      <DeviceLandingScreen />
    </RoutesContext>,
    {wrapper},
  )
}

const getCachedScreen = (camera: DeviceRef) => caches.deviceMiddleStoreNew.read(camera)?.data

test("shows the screen of the last visit until the server's response calls for another one", async () => {
  const camera = sampleCameras.frontDoor
  await openLanding({camera, cachedScreen: 'Goods'})
  await screen.findByText('Shop, with start time')
  await screen.findByText('Service screen')
})

test("caches the screen that the server's response calls for", async () => {
  const camera = sampleCameras.frontDoor
  await openLanding({camera, cachedScreen: 'Goods'})
  await screen.findByText('Service screen')
  expect(getCachedScreen(camera)).toBe('deviceManage')
})

test("doesn't cache the service screen that opens after a failed request", async () => {
  const camera = sampleCameras.withPlanEndingSoon
  await openLanding({camera, isOffline: true})
  await screen.findByText('Service screen, with start time')
  expect(getCachedScreen(camera)).toBeUndefined()
})
