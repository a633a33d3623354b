import {recordOf} from '@app/runtime/read/recordOf'
import {records} from '../../core/records/fields'
import {readPlan} from '../../core/records/readPlan'
import type {Id} from '../../core/types'

/** One of the user's plans that could take the camera, were it for more of them. */
export interface CameraUpgrade {
  strategyId?: Id | undefined
  grade: string
  /** As sent, for the page that offers it. */
  upgradeInfo: object
}

export function readUpgrade(raw: unknown): CameraUpgrade | undefined {
  const upgradeInfo = recordOf(raw)
  if (!upgradeInfo || !records(upgradeInfo.upgradeGoods).length) return undefined
  const {id: strategyId, grade} = readPlan(upgradeInfo.originalStrategy)
  return {strategyId, grade, upgradeInfo}
}
