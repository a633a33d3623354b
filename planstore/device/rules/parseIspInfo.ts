import {parseNumber, parseString} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import type {Id} from '../../core/types'

/** Plan that a camera's network operator provides. */
export interface IspInfo {
  isIspDev: boolean
  /** Whether the plan is available but not active yet. */
  canActivate: boolean
  isUsing: boolean
  serviceDays: number
  grade: string
  ISPGoodsId?: Id | undefined
}

export function parseIspInfo(raw: unknown): IspInfo {
  const {isIspDev, ispStrategyUsing, serviceDays, grade, ISPGoodsId} = toRecord(raw) ?? {}
  const days = parseNumber(serviceDays) ?? 0
  const isUsing = String(ispStrategyUsing) === 'true'
  return {
    isIspDev: String(isIspDev) === 'true',
    canActivate: !isUsing && days !== 0,
    isUsing,
    serviceDays: days,
    grade: parseString(grade) || 'basic',
    ISPGoodsId: ISPGoodsId as Id | undefined,
  }
}
