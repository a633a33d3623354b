import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {parseRecords} from '../records/fields'
import type {Id} from '../types'
import {type RawGoods, toGoods} from './toGoods'
import type {Goods} from './types'

/** Whether an offer can be sold: it needs an ID, a duration and a price, which may be 0. */
export function isForSale({goodsId, serviceTime, price}: Pick<Goods, 'goodsId' | 'serviceTime' | 'price'>): boolean {
  const amount = parseNumber(price.displayPrice)
  const hasPrice = amount !== undefined && amount >= 0
  return parseString(goodsId) !== '' && serviceTime > 0 && hasPrice
}

/** Parses a list of offers from the server, dropping those that can't be sold. */
export const parseOffers = (list: unknown, group?: {groupId?: Id; groupName?: string}): Goods[] =>
  parseRecords(list)
    .map(raw => toGoods(raw as RawGoods, group))
    .filter(isForSale)
