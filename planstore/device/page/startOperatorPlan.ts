import {recordOf} from '@app/runtime/read/recordOf'
import {makeSure} from '@app/runtime/request/makeSure'
import {plansOfCamera} from '../../common/afterChange/plansOfCamera'
import {GetIspDevInfo, ObtainIspStrategy} from '../../core/services/device'
import type {DeviceRef, Id} from '../../core/types'
import {readIspInfo} from '../rules/readIspInfo'

/** Returns the plan from the camera's network operator if it is active. It is then the camera's first plan. */
async function findRunning(camera: DeviceRef) {
  const {isUsing} = readIspInfo(await GetIspDevInfo(camera, {quiet: true}))
  return isUsing && (await plansOfCamera(camera))[0]
}

/**
 * Activates the plan that is included in a camera's mobile contract, and returns its ID. If the request fails although
 * the plan is active, that counts as success.
 */
export async function startOperatorPlan(camera: DeviceRef, ISPGoodsId: Id | undefined): Promise<Id> {
  const started = ObtainIspStrategy({...camera, ISPGoodsId}, {quiet: true})
  return recordOf(await makeSure(started, () => findRunning(camera)))?.id as Id
}
