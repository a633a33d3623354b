import {toRecord} from '@app/runtime/parse/toRecord'
import {verifyOnFailure} from '@app/runtime/request/verifyOnFailure'
import {fetchCameraPlans} from '../../common/planChange/fetchCameraPlans'
import {GetIspDevInfo, ObtainIspStrategy} from '../../core/services/device'
import type {DeviceRef, Id} from '../../core/types'
import {parseIspInfo} from '../rules/parseIspInfo'

/** Returns the network operator's plan if it is active. The server lists it as the camera's first plan. */
async function fetchActiveOperatorPlan(camera: DeviceRef) {
  const {isUsing} = parseIspInfo(await GetIspDevInfo(camera, {quiet: true}))
  return isUsing && (await fetchCameraPlans(camera))[0]
}

/**
 * Activates the plan that a camera's network operator provides, and returns its ID. If the request fails, checks
 * whether the plan was activated anyway.
 */
export async function activateOperatorPlan(camera: DeviceRef, ISPGoodsId: Id | undefined): Promise<Id> {
  const started = ObtainIspStrategy({...camera, ISPGoodsId}, {quiet: true})
  return toRecord(await verifyOnFailure(started, () => fetchActiveOperatorPlan(camera)))?.id as Id
}
