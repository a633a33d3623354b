import {toRecord} from '@app/runtime/parse/toRecord'
import {verifyOnFailure} from '@app/runtime/request/verifyOnFailure'
import {fetchCameraPlans} from '../../common/planChange/fetchCameraPlans'
import {GetIspDevInfo, ObtainIspStrategy} from '../../core/services/device'
import type {DeviceRef, Id} from '../../core/types'
import {parseIspInfo} from '../rules/parseIspInfo'

/**
 * Activates the plan that a camera's network operator provides, and returns its ID. If the request fails, checks
 * whether the plan was activated anyway.
 */
export async function activateOperatorPlan(camera: DeviceRef, ISPGoodsId: Id | undefined): Promise<Id> {
  const activation = ObtainIspStrategy({...camera, ISPGoodsId}, {quiet: true})
  const plan = await verifyOnFailure(activation, () => fetchActiveOperatorPlan(camera))
  return toRecord(plan)?.id as Id
}

/** Returns the network operator's plan if it is active. */
async function fetchActiveOperatorPlan(camera: DeviceRef) {
  const ispInfo = parseIspInfo(await GetIspDevInfo(camera, {quiet: true}))
  if (!ispInfo.isUsing) return undefined
  // The server lists the operator's plan first.
  const [operatorPlan] = await fetchCameraPlans(camera)
  return operatorPlan
}
