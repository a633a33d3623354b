import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {createScreen} from '@app/workbench/test/createScreen'
import {signIn} from '@app/workbench/test/signIn'
import {useRoute} from '@react-navigation/native'
import {render, screen} from '@testing-library/react'
import {expect, test} from 'vitest'
import {RoutesContext} from '../../common/EmbeddedScreen'
import {caches} from '../../core/caches'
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

/** Has a plan, so the server's response calls for the service screen. */
const camera = sampleCameras.frontDoor

// Names of the screens in the cache.
const SHOP = 'Goods'
const SERVICE_SCREEN = 'deviceManage'

interface LandingOptions {
  /** Screen that was shown on the last visit. */
  cachedScreen?: typeof SHOP
  isOffline?: boolean
}

async function openLanding({cachedScreen, isOffline = false}: LandingOptions) {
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

const getCachedScreen = () => caches.deviceMiddleStoreNew.read(camera)?.data

test("shows the screen of the last visit until the server's response calls for another one", async () => {
  await openLanding({cachedScreen: SHOP})
  await screen.findByText('Shop, with start time')
  await screen.findByText('Service screen')
})

test("caches the screen that the server's response calls for", async () => {
  await openLanding({cachedScreen: SHOP})
  await screen.findByText('Service screen')
  expect(getCachedScreen()).toBe(SERVICE_SCREEN)
})

test("doesn't cache the service screen that opens after a failed request", async () => {
  await openLanding({isOffline: true})
  await screen.findByText('Service screen, with start time')
  expect(getCachedScreen()).toBeUndefined()
})
