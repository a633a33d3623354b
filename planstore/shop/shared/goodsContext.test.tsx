/*
 * Tests the shared parts of a goods screen together: nested context, cached offers, camera data,
 * the voucher notice and scroll depth. Each test starts with a newly signed-in phone, whose
 * network and cloud answers it can change and whose requests and calls it can inspect. Small
 * components copy hook results into module variables, so that the tests can read them and call
 * their functions from outside React.
 */
import {initI18n} from '@app/runtime/i18n/initI18n'
import {planStoreTables} from '@app/texts/planstore/tables'
import {sampleCameras} from '@app/workbench/cloud/household/sampleCameras'
import {lostRequest} from '@app/workbench/cloud/responses'
import {createScreen} from '@app/workbench/test/createScreen'
import {signIn} from '@app/workbench/test/signIn'
import type {simulatePhone} from '@app/workbench/test/simulatePhone'
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react'
import type {ReactNode} from 'react'
import {beforeEach, expect, test} from 'vitest'
import {readStore} from '../../core/appModel'
import {getScrollDepth} from '../../core/track/useScrollDepthReport'
import type {Device} from '../../core/types'
import {EntryProvider} from './EntryProvider'
import {fetchGoods} from './fetchGoods'
import {PointCardBuyButton} from './PointCardBuyButton'
import {type GoodsContextValue, useGoodsContext} from './useGoodsContext'
import {useGoodsResources} from './useGoodsResources'
import {parseRouteDevices, useSelectedDevices} from './useSelectedDevices'

// Awaited before any test runs, because the voucher test finds its buttons by their English
// labels.
await initI18n({tables: planStoreTables}, 'en-US')
let phone: ReturnType<typeof simulatePhone>
beforeEach(async () => {
  // The voucher test depends on this country: elsewhere, loading the voucher link changes nothing,
  // so the buy button wouldn't appear.
  phone = await signIn({country: 'RU'})
})

/**
 * Context of the latest render. It is assigned during rendering, so read it only after `render` or
 * `act` has finished.
 */
let goodsContext: GoodsContextValue
function ContextReader({children}: {children?: ReactNode}) {
  goodsContext = useGoodsContext()
  return children
}

test('gives a nested provider its own context, with the outer routes unless it overrides them', () => {
  const StrategyDetail = {routeName: 'vipStrategyStrategyDetail'} as const
  const shop = createScreen()
  render(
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
    {wrapper: shop.wrapper},
  )
  // The inner provider sets no `enter_from`, so it uses its own default instead of the outer
  // 'shop'.
  expect(goodsContext).toMatchObject({chargeType: 'aiInsightStrategy', enterFrom: ''})
  expect(goodsContext.routes).toEqual({StrategyDetail, AppleRestore: {routeName: 'PurchaseInfos'}})

  act(() => goodsContext.setLoading(true))
  expect(screen.getAllByRole('progressbar')).toHaveLength(1)
  // The loading overlay is hidden on the next screen, and shows again when the user returns.
  shop.leave()
  expect(screen.queryByRole('progressbar')).toBeNull()
  shop.comeBack()
  expect(screen.getAllByRole('progressbar')).toHaveLength(1)
  act(() => goodsContext.setLoading(false))
  expect(screen.queryByRole('progressbar')).toBeNull()
})

test('caches the offers of two simultaneous loads, and keeps them if a later load fails', async () => {
  const fetchOffers = () =>
    fetchGoods({
      chargeTypes: ['vipStrategy', 'aiInsightStrategy'],
      devices: [sampleCameras.withPlan],
      // The key depends on the type alone, so both loads write to the same two entries.
      getCacheKey: type => `${type}_camera`,
    })
  const [answers] = await Promise.all([fetchOffers(), fetchOffers()])
  expect(answers.vipStrategy?.groupItems).toHaveLength(4)
  const stored = readStore().vasGoodsDataCache.storedGoodsList ?? {}
  // Two loads of two types leave two entries rather than four.
  expect(Object.keys(stored)).toEqual(['vipStrategy_camera', 'aiInsightStrategy_camera'])

  phone.set({network: 'none'})
  await expect(fetchOffers()).rejects.toMatchObject({code: -1})
  // The failed load rejects before `fetchGoods` reaches its cache update, so the entries must
  // equal those read before the phone went offline.
  expect(readStore().vasGoodsDataCache.storedGoodsList).toEqual(stored)
})

const camera = sampleCameras.withMemoryCard
/**
 * Result of the hook in the latest render of `Page`. Each render replaces it, so read it anew
 * after an update.
 */
let cameras: ReturnType<typeof useSelectedDevices>
function Page() {
  cameras = useSelectedDevices(camera)
  return null
}

test("reads the cameras from the route parameters and adds the server's data", async () => {
  const lenses = [{deviceId: 'a'}, {deviceId: 'a'}] as Device[]
  const list = [{deviceId: 'a', channels: lenses}, null, {deviceId: 'b'}]
  // The null entry is dropped, and the separate ID 'c' adds no camera next to the list. The first
  // camera has two channels, which gives 2, and the second has none, which gives 1.
  expect(parseRouteDevices({deviceList: list, deviceId: 'c'}).map(({multiView}) => multiView)).toEqual([2, 1])
  expect(parseRouteDevices({})).toEqual([])

  render(<Page />)
  // The given camera is available right after the first render. The server's data is added later,
  // hence the wait below.
  expect(cameras.devices).toHaveLength(1)
  await waitFor(() => expect(cameras.devices).toMatchObject([{...camera, sdcardStatus: 'normal', multiView: 1}]))
})

test("fetches a camera's data again only if the first response was lost", async () => {
  const method = 'vas.protect.GetDeviceInfoListNeutral'
  // Loses only the next answer to this method, so a later request succeeds.
  phone.cloud({nextAnswers: {[method]: lostRequest}})
  render(<Page />)
  // A lost response doesn't reject. The camera is returned without its memory card status.
  expect(await act(() => cameras.fetchDetails())).toMatchObject([{...camera, sdcardStatus: undefined}])
  await act(() => Promise.all([cameras.fetchDetails(), cameras.fetchDetails()]))
  expect(cameras.devices).toMatchObject([{...camera, sdcardStatus: 'normal'}])
  // The load on rendering and the three explicit calls add up to two requests: the lost one, and
  // one that serves both simultaneous calls.
  expect(phone.requests(method)).toHaveLength(2)
})

/**
 * Offers a plain button until the link is known and the real buy button afterwards, so that the
 * test can start loading and wait for the result.
 */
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
  render(
    <EntryProvider environment="oversea">
      <Voucher />
    </EntryProvider>,
    {wrapper: createScreen().wrapper},
  )
  fireEvent.click(screen.getByText('ask'))
  fireEvent.click(await screen.findByText('Buy a Voucher'))
  // Pressing the buy button must only show the notice. The web page may open once the user has
  // confirmed with OK.
  expect(phone.calls('common/webview')).toEqual([])
  fireEvent.click(screen.getByText('OK'))
  const voucherShop = {params: {url: expect.stringContaining('voucher')}}
  await waitFor(() => expect(phone.calls('common/webview')).toMatchObject([voucherShop]))
})

// The visible height is 600, so an offset of 1196 puts the lower edge at 1796 of 1800, which
// already counts as the full depth of 1. At 160 there is no depth yet, which differs from the
// depth of 0 at 161.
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
