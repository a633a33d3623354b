import {parseString} from '@app/runtime/parse/fields'
import {DEFAULT_GRADE} from '../grades/grades'
import {parseBenefits} from '../records/parseBenefits'
import type {ChargeType, Id} from '../types'
import {currencyShow} from './currencyShow'
import {getPrice, type RawPrices} from './getPrice'
import {goodsKey} from './goodsKey'
import {isRenewing} from './isRenewing'
import type {Goods} from './types'

/** Offer as sent by the server. Some responses use different names for the same fields. */
export interface RawGoods extends RawPrices {
  goodsId?: Id
  id?: Id
  goodsType?: unknown
  grade?: unknown
  level?: unknown
  allowDeviceNumber?: unknown
  channelNum?: unknown
  serviceTime?: unknown
  renewFlag?: unknown
  curName?: string
  curSymbol?: string
  symbol?: string
  currency?: string
  appleGoodsNo?: string
  appleGoodsId?: string
  [field: string]: unknown
}

/** Converts an offer to a uniform format and adds derived fields. The server's object isn't modified. */
export function toGoods(raw: RawGoods, group?: {groupId?: Id; groupName?: string}): Goods {
  const goodsType = (raw.goodsType || 'vipStrategy') as ChargeType
  const grade = parseString(raw.grade) || parseString(raw.level)
  const allowDeviceNumber = Number(raw.allowDeviceNumber ?? raw.channelNum) || 0
  const serviceTime = Number(raw.serviceTime) || 0
  const renewFlag = parseRenewFlag(raw)
  const curSymbol = raw.curSymbol ?? raw.symbol ?? raw.currency ?? ''
  return {
    ...(raw as object as Goods),
    ...(group && {groupId: group.groupId, groupName: group.groupName}),
    ...(raw.rightsDescList !== undefined && {rightsDescList: parseBenefits(raw.rightsDescList)}),
    goodsId: raw.goodsId ?? raw.id ?? '',
    goodsType,
    grade: grade || DEFAULT_GRADE,
    allowDeviceNumber,
    serviceTime,
    renewFlag,
    curSymbol,
    appleGoodsNo: raw.appleGoodsNo ?? raw.appleGoodsId,
    // `grade` may be empty here, as in the key of a plan without a grade.
    _key: goodsKey({goodsType, grade, renewFlag, allowDeviceNumber, serviceTime}),
    price: getPrice(raw),
    currency: currencyShow(raw.curName, curSymbol),
  }
}

/** Responses without `renewFlag` say in `isRenew` whether the plan renews. */
function parseRenewFlag({renewFlag, isRenew}: RawGoods): Goods['renewFlag'] {
  const renews = renewFlag ? renewFlag === 'renew' : isRenewing(isRenew)
  return renews ? 'renew' : 'no'
}
