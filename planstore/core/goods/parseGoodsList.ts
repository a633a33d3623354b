import {toRecord} from '@app/runtime/parse/toRecord'
import {parseRecords} from '../records/fields'
import type {Environment, Id} from '../types'
import {parseOffers} from './parseOffers'
import type {Goods} from './types'

export interface GoodsList {
  /** One offer per combination of options, the first in the response. */
  offers: Goods[]
  /** Label group IDs of all offers, for analytics. */
  labelGroupIds: string[]
  /** Plan slots that the selected cameras take up; 0 if the server doesn't send the number. */
  totalChannelNum: number
}

/** Numbers of cameras for which the partner's shop sells plans. */
const partnerCameraCounts = [1, 2, 3, 32]

/** Parses the offers in a response, which may contain them in groups or in a single list. */
export function parseGoodsList(answer: unknown, environment: Environment = 'oversea'): GoodsList {
  const {groupItems, goodItems, ...rest} = toRecord(answer) ?? {}
  const totalChannelNum = Number(rest.totalChannelNum) || 0
  const groups = groupItems ? parseRecords(groupItems) : [{goodItems}]
  const all = groups.flatMap(group => parseOffers(group.goodItems, group))
  const isDisabled = ({allowDeviceNumber}: Goods) =>
    environment === 'kolvetra' &&
    (allowDeviceNumber < totalChannelNum || !partnerCameraCounts.includes(allowDeviceNumber))
  const first = new Map<string, Goods>()
  for (const goods of all) if (!first.has(goods._key)) first.set(goods._key, {...goods, disabled: isDisabled(goods)})
  return {
    offers: removeDisabledDurations([...first.values()]),
    labelGroupIds: all.flatMap(({labelGroupId}) => (labelGroupId ? String(labelGroupId as Id) : [])),
    totalChannelNum,
  }
}

/** Removes the offers of a grade that have the same duration, if all of them are disabled. */
const removeDisabledDurations = (offers: Goods[]): Goods[] =>
  offers.filter(({disabled, grade, serviceTime}) => {
    const isSameBranch = (other: Goods) => other.grade === grade && other.serviceTime === serviceTime
    return !disabled || offers.some(other => isSameBranch(other) && !other.disabled)
  })

interface Filter {
  /** IDs of offers to leave out. */
  excludedIds?: Id[]
  /** Field values that offers must not have (`exclude`) or must have (`require`). */
  exclude?: {specName: string; specValue?: unknown[]}[]
  require?: {specName: string; specValue?: unknown[]}[]
}

/** Returns the offers with room for the selected cameras, without those that the screen doesn't sell. */
export function filterGoods(
  {offers, totalChannelNum}: GoodsList,
  {excludedIds = [], exclude = [], require = []}: Filter,
) {
  const ids = excludedIds.map(String)
  return offers.filter(
    goods =>
      !(goods.allowDeviceNumber < totalChannelNum) &&
      !ids.includes(String(goods.goodsId)) &&
      !exclude.some(({specName, specValue = []}) => specValue.includes(goods[specName as keyof Goods])) &&
      require.every(({specName, specValue = []}) => specValue.includes(goods[specName as keyof Goods])),
  )
}
