import {recordOf} from '@app/runtime/read/recordOf'
import {records} from '../../core/records/fields'
import {readPlan} from '../../core/records/readPlan'
import type {Id} from '../../core/types'

/** Plan of the user that could cover the camera if it were upgraded to more cameras. */
export interface CameraUpgrade {
  strategyId?: Id | undefined
  grade: string
  /** Raw response, for the screen that offers the upgrade. */
  upgradeInfo: object
}

export function readUpgrade(raw: unknown): CameraUpgrade | undefined {
  const upgradeInfo = recordOf(raw)
  if (!upgradeInfo || !records(upgradeInfo.upgradeGoods).length) return undefined
  const {id: strategyId, grade} = readPlan(upgradeInfo.originalStrategy)
  return {strategyId, grade, upgradeInfo}
}
