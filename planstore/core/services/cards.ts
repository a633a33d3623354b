import {method} from '../request'
import type {Device, DeviceRef, Id} from '../types'

/** Fetches the plan on a gift card or point card. `cardNo` must be encrypted. */
export const NewCardInfoGet = method<
  {cardNo: string; deviceList?: Partial<Device>[]; productId?: string; isMultiCamera?: unknown},
  {cardStatus?: string; attributes?: ({key?: string; value?: unknown} | null)[] | null; goodsId?: Id}
>('vas.pointcard.NewCardInfoGet')
/** Redeems a card for a plan. */
export const NewCardConsume = method<
  {cardNo: string; devices: Partial<DeviceRef & {devPaasFlag: boolean}>[]},
  {result?: string; strategyId?: Id}
>('vas.pointcard.NewCardConsume')
