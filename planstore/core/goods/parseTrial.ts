import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {parseRecords} from '../records/fields'
import {type RawGoods, toGoods} from './toGoods'
import type {Goods} from './types'

/** What a plan includes for one period, free or paid. */
export interface PlanPeriod {
  level: string
  /** Duration in seconds. */
  serviceTime: number
  channelNum: number
}

export interface OfferBenefit {
  text: string
  /** Image URL. */
  icon?: string | undefined
}

/** Renewing plan with a free first period. */
export type Trial = Goods & {
  /** The free period. */
  trial: PlanPeriod
  title?: string
  goodsIndexId?: string
  rightInstIds: string[]
  benefits: OfferBenefit[]
}

export function parsePlanPeriod(raw: unknown): PlanPeriod {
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
  const {level, serviceTime, channelNum} = parsePlanPeriod(raw.specObject)
  const rights = parseRecords(raw.rightsDescList)
  const goods = toGoods({...raw, level, serviceTime, channelNum, renewFlag: 'renew'} as RawGoods)
  return {
    ...goods,
    trial: parsePlanPeriod(raw.firstFreeSpecObject),
    title: parseString(raw.title),
    goodsIndexId: parseString(raw.goodsIndexId),
    rightInstIds: rights.map(({rightsInstId}) => parseString(rightsInstId)).filter(Boolean),
    benefits: rights.map(({text, picture}) => ({text: parseString(text), icon: parseString(picture)})),
  }
}
