import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {OverlayHost} from '@app/ui/OverlayHost'
import {lostRequest} from '@app/workbench/cloud/responses'
import {signIn} from '@app/workbench/test/signIn'
import type {simulatePhone} from '@app/workbench/test/simulatePhone'
import {createNavigationContainerRef, NavigationContainer, StackActions} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react'
import type {ReactNode} from 'react'
import {SafeAreaProvider} from 'react-native-safe-area-context'
import {beforeEach, expect, test} from 'vitest'
import {readStore} from '../../core/appModel'
import {getScrollDepth} from '../../core/track/useScrollDepthReport'
import type {Device} from '../../core/types'
import {createGoodsFetcher} from './createGoodsFetcher'
import {EntryProvider} from './EntryProvider'
import {PointCardBuyButton} from './PointCardBuyButton'
import {type GoodsContextValue, useGoodsContext} from './useGoodsContext'
import {useGoodsResources} from './useGoodsResources'
import {parseRouteDevices, useSelectedDevices} from './useSelectedDevices'

await initI18n({tables: planStoreTables}, 'en-US')
const Stack = createStackNavigator()
let phone: ReturnType<typeof simulatePhone>
beforeEach(async () => {
  phone = await signIn({country: 'RU'})
})

const navigationRef = createNavigationContainerRef<Record<string, undefined>>()
const size = {width: 390, height: 844}
const renderScreen = (children: ReactNode) =>
  render(
    <SafeAreaProvider initialMetrics={{frame: {x: 0, y: 0, ...size}, insets: {top: 0, right: 0, bottom: 0, left: 0}}}>
      <OverlayHost>
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator>
            <Stack.Screen name="page">{() => children}</Stack.Screen>
            <Stack.Screen name="next">{() => null}</Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </OverlayHost>
    </SafeAreaProvider>,
  )

let goodsContext: GoodsContextValue
function ContextReader({children}: {children?: ReactNode}) {
  goodsContext = useGoodsContext()
  return children
}

test('gives a nested provider its own context, with the outer routes unless it overrides them', () => {
  const StrategyDetail = {routeName: 'vipStrategyStrategyDetail'} as const
  renderScreen(
    <EntryProvider
      environment="oversea"
      enter_from="shop"
      routesMap={{StrategyDetail, AppleRestore: {routeName: 'AppleRestore'}}}
    >
      <EntryProvider
        environment="oversea"
        chargeType="aiInsightStrategy"
        routesMap={{AppleRestore: {routeName: 'PurchaseInfos'}}}
      >
        <ContextReader />
      </EntryProvider>
    </EntryProvider>,
  )
  expect(goodsContext).toMatchObject({chargeType: 'aiInsightStrategy', enterFrom: ''})
  expect(goodsContext.routes).toEqual({StrategyDetail, AppleRestore: {routeName: 'PurchaseInfos'}})

  act(() => goodsContext.loading(true))
  expect(screen.getAllByRole('progressbar')).toHaveLength(1)
  // The loading overlay is hidden on the next screen, and shows again when the user returns.
  act(() => navigationRef.dispatch(StackActions.push('next')))
  expect(screen.queryByRole('progressbar')).toBeNull()
  act(() => navigationRef.goBack())
  expect(screen.getAllByRole('progressbar')).toHaveLength(1)
  act(() => goodsContext.loading(false))
  expect(screen.queryByRole('progressbar')).toBeNull()
})

let goods: ReturnType<typeof createGoodsFetcher>
function Loader() {
  goods = createGoodsFetcher({chargeTypes: ['vipStrategy', 'aiInsightStrategy'], cacheKey: type => `${type}_c12`})
  return null
}

test('caches the offers of two simultaneous loads, and keeps them if a later load fails', async () => {
  render(<Loader />)
  const devices = [{deviceId: 'c12', channelId: '0', productId: 'p-camera'}]
  const [answers] = await Promise.all([goods.load({devices}), goods.load({devices})])
  expect(answers.vipStrategy?.groupItems).toHaveLength(4)
  const stored = readStore().vasGoodsDataCache.storedGoodsList ?? {}
  expect(Object.keys(stored)).toEqual(['vipStrategy_c12', 'aiInsightStrategy_c12'])

  phone.set({network: 'none'})
  await expect(goods.load({devices})).rejects.toMatchObject({code: -1})
  expect(readStore().vasGoodsDataCache.storedGoodsList).toEqual(stored)
})

let cameras: ReturnType<typeof useSelectedDevices>
function Page() {
  cameras = useSelectedDevices({deviceId: 'c7', channelId: '0', productId: 'p-camera'})
  return null
}

test("reads the cameras from the route parameters and adds the server's data", async () => {
  const lenses = [{deviceId: 'a'}, {deviceId: 'a'}] as Device[]
  const list = [{deviceId: 'a', channels: lenses}, null, {deviceId: 'b'}]
  expect(parseRouteDevices({deviceList: list, deviceId: 'c'}).map(({multiView}) => multiView)).toEqual([2, 1])
  expect(parseRouteDevices({})).toEqual([])

  render(<Page />)
  expect(cameras.devices).toHaveLength(1)
  await waitFor(() => expect(cameras.devices).toMatchObject([{deviceId: 'c7', sdcardStatus: 'normal', multiView: 1}]))
})

test("fetches a camera's data again only if the first response was lost", async () => {
  const asked = () => phone.entries('request').filter(({method}) => method?.endsWith('GetDeviceInfoListNeutral')).length
  phone.cloud({nextAnswers: {'vas.protect.GetDeviceInfoListNeutral': lostRequest}})
  render(<Page />)
  expect(await act(() => cameras.fetchDetails())).toMatchObject([{deviceId: 'c7', sdcardStatus: undefined}])
  await act(() => Promise.all([cameras.fetchDetails(), cameras.fetchDetails()]))
  expect(cameras.devices).toMatchObject([{deviceId: 'c7', sdcardStatus: 'normal'}])
  expect(asked()).toBe(2)
})

function Voucher() {
  const {pointCardSkipUrl, loadVoucherLink} = useGoodsResources()
  return pointCardSkipUrl ? (
    <PointCardBuyButton skipUrl={pointCardSkipUrl} screenName="vPackageGoods" />
  ) : (
    <button type="button" onClick={() => void loadVoucherLink()}>
      ask
    </button>
  )
}

test("in Russia, opens another company's shop for vouchers only after notifying the user", async () => {
  renderScreen(
    <EntryProvider environment="oversea">
      <Voucher />
    </EntryProvider>,
  )
  fireEvent.click(screen.getByText('ask'))
  fireEvent.click(await screen.findByText('Buy a Voucher'))
  expect(phone.entries('call').some(({path}) => path === 'common/webview')).toBe(false)
  fireEvent.click(screen.getByText('OK'))
  await waitFor(() =>
    expect(phone.entries('call').at(-1)).toMatchObject({path: 'common/webview', params: {url: /voucher/}}),
  )
})

test.each([
  [160, undefined],
  [161, 0],
  [1196, 1],
])('reports the scroll depth at %d of 1800', (y, depth) => {
  const frame = {
    contentOffset: {x: 0, y},
    layoutMeasurement: {width: 1, height: 600},
    contentSize: {width: 1, height: 1800},
  }
  expect(getScrollDepth(frame, 640)).toBe(depth)
})
