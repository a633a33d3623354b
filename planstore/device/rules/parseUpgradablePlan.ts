import {toRecord} from '@app/runtime/parse/toRecord'
import {parseRecords} from '../../core/records/fields'
import {parsePlan} from '../../core/records/parsePlan'
import type {Id} from '../../core/types'

/** The user's plan that could cover this camera after an upgrade to more cameras. */
export interface UpgradablePlan {
  strategyId?: Id | undefined
  grade: string
  /** Raw response, for the screen that offers the upgrade. */
  upgradeInfo: object
}

export function parseUpgradablePlan(raw: unknown): UpgradablePlan | undefined {
  const upgradeInfo = toRecord(raw)
  if (!upgradeInfo || !parseRecords(upgradeInfo.upgradeGoods).length) return undefined
  const {id: strategyId, grade} = parsePlan(upgradeInfo.originalStrategy)
  return {strategyId, grade, upgradeInfo}
}
