import type {ChargeType} from '../types'
import {specsOf} from './specs'

interface Chosen {
  goodsType?: unknown
  grade?: unknown
  renewFlag?: unknown
  allowDeviceNumber?: unknown
  serviceTime?: unknown
}

/** Equal for offers that differ in nothing that can be chosen. Made of the values as the server, or a plan, has them. */
export const goodsKey = (goods: Chosen, chargeType: ChargeType = 'vipStrategy'): string =>
  specsOf((goods.goodsType as ChargeType) || chargeType)
    .map(({name}) => goods[name] || 'none')
    .join('_')
