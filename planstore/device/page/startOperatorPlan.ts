import {recordOf} from '@app/runtime/read/recordOf'
import {makeSure} from '@app/runtime/request/makeSure'
import {plansOfCamera} from '../../common/afterChange/plansOfCamera'
import {GetIspDevInfo, ObtainIspStrategy} from '../../core/services/device'
import type {DeviceRef, Id} from '../../core/types'
import {readIspInfo} from '../rules/readIspInfo'

/** The plan that a network operator gives a camera, once it is in use: it is the first of the camera's plans then. */
async function findRunning(camera: DeviceRef) {
  const {isUsing} = readIspInfo(await GetIspDevInfo(camera, {quiet: true}))
  return isUsing && (await plansOfCamera(camera))[0]
}

/** Begins the plan that came with a camera's mobile contract, and gives its id. One that runs already counts as begun. */
export async function startOperatorPlan(camera: DeviceRef, ISPGoodsId: Id | undefined): Promise<Id> {
  const started = ObtainIspStrategy({...camera, ISPGoodsId}, {quiet: true})
  return recordOf(await makeSure(started, () => findRunning(camera)))?.id as Id
}
