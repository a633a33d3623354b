import {deviceKey} from '../../core/cameraKeys'
import {useContainer} from '../../core/containers'
import {string2bool} from '../../core/devices'
import {toDeviceRef} from '../../core/records/toDeviceRef'
import type {Routes} from '../../core/routes'
import {useScreenParams} from '../../core/useScreenParams'
import {EntryProvider} from '../shared/EntryProvider'
import {toAnalyticsDevice} from '../shared/toAnalyticsDevice'
import {parseRouteDevices, useSelectedDevices} from '../shared/useSelectedDevices'
import {buildShopRoutes} from './buildShopRoutes'
import {GoodsPage} from './GoodsPage'
import {parseGoodsEntry} from './goodsEntry'
import {UnlimitedDataGate} from './UnlimitedDataGate'

type Params = Routes['vipStrategyGoods']

/**
 * Route component of the shop screen. If the user returns with other cameras selected, it remounts to load their
 * offers.
 */
export function GoodsScreen() {
  const params = useScreenParams<'vipStrategyGoods'>()
  const cameras = parseRouteDevices(params)
  return <GoodsView key={cameras.map(deviceKey).join()} params={params} />
}

/** Renders the shop for the selected cameras, with the routes that it can open. */
function GoodsView({params}: {params: Params}) {
  const {launch, key} = useContainer()
  const {devices, fetchDetails} = useSelectedDevices(params)
  const entry = parseGoodsEntry(params)
  return (
    <EntryProvider
      environment="oversea"
      enter_from={entry.enterFrom}
      routesMap={buildShopRoutes({params, rnKey: key, agentFrom: launch.agentFrom})}
      entryDevice={entry.isFromDevice ? toAnalyticsDevice(devices[0]) : undefined}
    >
      <GoodsPage
        entry={entry}
        devices={devices}
        fetchDetails={fetchDetails}
        isShare={string2bool(params.isShare)}
        pickedGrade={params.pickedGrade}
      />
      {/* The landing screen checks for unlimited mobile data itself, so don't check again. */}
      {params.deviceId && params.pageType !== 'fromDeviceMiddle' && (
        <UnlimitedDataGate device={toDeviceRef(params)} enterFrom={entry.enterFrom} />
      )}
    </EntryProvider>
  )
}
