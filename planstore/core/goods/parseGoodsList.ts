import {toRecord} from '@app/runtime/parse/toRecord'
import {parseRecords} from '../records/fields'
import type {Environment} from '../types'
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

/** Parses the offers in a response, which may contain them in groups or in a single list. */
export function parseGoodsList(response: unknown, environment: Environment = 'oversea'): GoodsList {
  const list = toRecord(response) ?? {}
  const groups = list.groupItems ? parseRecords(list.groupItems) : [{goodItems: list.goodItems}]
  const allOffers = groups.flatMap(group => parseOffers(group.goodItems, group))
  const totalChannelNum = Number(list.totalChannelNum) || 0

  const offers = removeDuplicates(allOffers).map(goods => ({
    ...goods,
    disabled: environment === 'kolvetra' && !isSoldByPartner(goods, totalChannelNum),
  }))
  return {
    offers: removeDisabledDurations(offers),
    labelGroupIds: allOffers
      .map(({labelGroupId}) => labelGroupId)
      .filter(Boolean)
      .map(String),
    totalChannelNum,
  }
}

/** Keeps the first of several offers with the same options. */
function removeDuplicates(offers: Goods[]): Goods[] {
  const offersByKey = new Map<string, Goods>()
  for (const goods of offers) {
    if (!offersByKey.has(goods._key)) offersByKey.set(goods._key, goods)
  }
  return [...offersByKey.values()]
}

/** Numbers of cameras for which the partner's shop sells plans. */
const partnerCameraCounts = [1, 2, 3, 32]

const isSoldByPartner = ({allowDeviceNumber}: Goods, totalChannelNum: number) =>
  partnerCameraCounts.includes(allowDeviceNumber) && allowDeviceNumber >= totalChannelNum

/** Removes the durations of a grade for which all offers are disabled. */
const removeDisabledDurations = (offers: Goods[]): Goods[] =>
  offers.filter(({grade, serviceTime}) =>
    offers.some(other => other.grade === grade && other.serviceTime === serviceTime && !other.disabled),
  )
