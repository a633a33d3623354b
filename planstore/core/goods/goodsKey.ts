import type {ChargeType} from '../types'
import {getSpecs} from './specs'

interface GoodsOptions {
  goodsType?: unknown
  grade?: unknown
  renewFlag?: unknown
  allowDeviceNumber?: unknown
  serviceTime?: unknown
}

/** Returns a key that is the same for offers with the same options. Takes the raw values of an offer or a plan. */
export const goodsKey = (goods: GoodsOptions, chargeType: ChargeType = 'vipStrategy'): string =>
  getSpecs((goods.goodsType as ChargeType) || chargeType)
    .map(({name}) => goods[name] || 'none')
    .join('_')
