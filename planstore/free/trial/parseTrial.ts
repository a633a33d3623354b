/*
 * Turns a raw trial into the fields shared with other goods, plus its free period, title and
 * benefits. The paid period goes through `toGoods`, while the free one is kept apart in `trial`.
 */
import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {type RawGoods, toGoods} from '../../core/goods/toGoods'
import {parseRecords} from '../../core/records/fields'
import type {Trial} from '../types'

const MAX_BENEFITS = 4

/**
 * A missing or unreadable spec does not throw: its duration and its number of channels become 0.
 */
const parseSpec = (raw: unknown) => {
  const {level, serviceTime, channelNum} = toRecord(raw) ?? {}
  return {
    level: parseString(level),
    serviceTime: parseNumber(serviceTime) ?? 0,
    channelNum: parseNumber(channelNum) ?? 0,
  }
}

/**
 * Parses a trial from the server. `specObject` describes the paid plan, `firstFreeSpecObject` the free period before
 * it.
 */
export function parseTrial(raw: Record<string, unknown>): Trial {
  const {level, serviceTime, channelNum} = parseSpec(raw.specObject)
  const rights = parseRecords(raw.rightsDescList)
  // The paid values come after the spread so that they replace fields of the same name in `raw`.
  const goods = toGoods({...raw, level, serviceTime, channelNum, renewFlag: 'renew'} as RawGoods)
  // Only `benefits` is cut to four; `rightInstIds` covers all the rights, so content can be
  // matched to any of them.
  return {
    ...goods,
    trial: parseSpec(raw.firstFreeSpecObject),
    title: parseString(raw.title),
    goodsIndexId: parseString(raw.goodsIndexId),
    rightInstIds: rights.map(({rightsInstId}) => parseString(rightsInstId)).filter(Boolean),
    benefits: rights
      .slice(0, MAX_BENEFITS)
      .map(({text: name, picture}) => ({text: parseString(name), icon: parseString(picture)})),
  }
}
