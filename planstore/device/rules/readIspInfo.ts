import {number, text} from '@app/runtime/read/fields'
import {recordOf} from '@app/runtime/read/recordOf'
import type {Id} from '../../core/types'

/** Plan that is included in a camera's mobile contract. */
export interface IspInfo {
  isIspDev: boolean
  /** Whether the plan is available but not active yet. */
  canActivate: boolean
  isUsing: boolean
  serviceDays: number
  grade: string
  ISPGoodsId?: Id | undefined
}

export function readIspInfo(raw: unknown): IspInfo {
  const {isIspDev, ispStrategyUsing, serviceDays, grade, ISPGoodsId} = recordOf(raw) ?? {}
  const days = number(serviceDays) ?? 0
  const isUsing = String(ispStrategyUsing) === 'true'
  return {
    isIspDev: String(isIspDev) === 'true',
    canActivate: !isUsing && days !== 0,
    isUsing,
    serviceDays: days,
    grade: text(grade) || 'basic',
    ISPGoodsId: ISPGoodsId as Id | undefined,
  }
}
