import {dispatch} from './appModel'
import {formatDeviceCamera} from './deviceInfo'
import {bool2string} from './devices'
import {type CheapGoods, getCheapGoods} from './services/goods'
import type {DeviceRef} from './types'

/** Learns the cheapest offers, from which the buy bars name a price for the day. */
export async function loadCheapGoods(): Promise<void> {
  const cheapGoodsList = await getCheapGoods({specKey: 'level', orderType: 'dailyPrice'})
  dispatch.userLevelData.update({cheapGoodsList})
}

/** The cheapest offers for a camera: of each grade by the day, or of each length by what is paid at once. */
export async function cheapGoodsOf(device: DeviceRef, specKey: 'level' | 'serviceTime'): Promise<CheapGoods[]> {
  const isMultiCamera = bool2string(await formatDeviceCamera(device))
  const {deviceId, channelId} = device
  return getCheapGoods({
    ...device,
    ...(isMultiCamera && {isMultiCamera}),
    specKey,
    orderType: specKey === 'level' ? 'dailyPrice' : 'salePrice',
    deviceList: [{deviceId, channelId}],
  })
}
