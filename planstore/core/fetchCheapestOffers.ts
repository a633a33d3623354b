import {dispatch} from './appModel'
import {formatDeviceCamera} from './deviceInfo'
import {bool2string} from './devices'
import {type CheapestOffer, getCheapGoods} from './services/goods'
import type {DeviceRef} from './types'

/** Fetches the cheapest offers and stores them for the buy bars, which show the lowest price per day. */
export async function fetchCheapestOffers(): Promise<void> {
  const cheapGoodsList = await getCheapGoods({specKey: 'level', orderType: 'dailyPrice'})
  dispatch.userLevelData.update({cheapGoodsList})
}

/**
 * Fetches a camera's cheapest offer for each grade, compared by daily price, or for each duration, compared by total
 * price.
 */
export async function fetchCheapestOffersForCamera(
  device: DeviceRef,
  specKey: 'level' | 'serviceTime',
): Promise<CheapestOffer[]> {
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
