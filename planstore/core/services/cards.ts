import {method} from '../request'
import type {Device, DeviceRef, Id} from '../types'

/** What a gift card or point card holds. The number goes out encrypted. */
export const NewCardInfoGet = method<
  {cardNo: string; deviceList?: Partial<Device>[]; productId?: string; isMultiCamera?: unknown},
  {cardStatus?: string; attributes?: ({key?: string; value?: unknown} | null)[] | null; goodsId?: Id}
>('vas.pointcard.NewCardInfoGet')
/** Turns a card into a plan. */
export const NewCardConsume = method<
  {cardNo: string; devices: Partial<DeviceRef & {devPaasFlag: boolean}>[]},
  {result?: string; strategyId?: Id}
>('vas.pointcard.NewCardConsume')
