import {parseNumber} from '@app/runtime/parse/fields'
import {toRecord} from '@app/runtime/parse/toRecord'
import {deductResidual, type FirstPrice, getUpgradePrice} from '../common/prices/residual'
import {canBuyInAppStore} from '../core/appStore/appStore'
import {lensKey} from '../core/cameraKeys'
import {formatDeviceCamera} from '../core/deviceInfo'
import {bool2string, groupLenses} from '../core/devices'
import {parseOffers} from '../core/goods/parseOffers'
import type {Goods} from '../core/goods/types'
import {getUnparsedCameras} from '../core/records/parseCamera'
import {parsePlan} from '../core/records/parsePlan'
import {GetDeductionInfo} from '../core/services/orders'
import {getUpgradeStrategyInfo} from '../core/services/plans'
import {protectModuleConfig} from '../core/settings/config'
import type {Amount, Device, DeviceRef, Id} from '../core/types'
import type {PlanCardData} from './PlanChangeCard'

export interface LargerPlanOffer {
  current: PlanCardData & {id: Id}
  goods: Goods
  price: FirstPrice
  /** Cameras of the plan, followed by the one being added. */
  devices: Partial<Device>[]
  isMultiCamera: boolean
  /** Whether the App Store sells the upgrade. It refunds the rest of the old plan, and the first month isn't free. */
  inAppStore: boolean
}

interface LargerPlanQuery {
  /** Camera that needs a slot in the plan. */
  device: DeviceRef
  strategyId?: Id | undefined
  /** The server's suggested upgrade, if the previous screen has already fetched it. */
  prefetchedOffer?: object | undefined
}

/**
 * Fetches the plan that can be extended for the camera, and the upgrade for that. Resolves to undefined if there is
 * none.
 */
export async function fetchLargerPlanOffer({
  device,
  strategyId,
  prefetchedOffer,
}: LargerPlanQuery): Promise<LargerPlanOffer | undefined> {
  const wasInAppStore = protectModuleConfig.appleFlag === 1
  const inAppStore = await canBuyInAppStore()
  // The App Store extends other plans, so don't use an offer from before it was available.
  const usableOffer = inAppStore === wasInAppStore ? prefetchedOffer : undefined

  const hasSeveralLenses = await formatDeviceCamera(device)
  const suggestion =
    usableOffer ?? (await getUpgradeStrategyInfo({...device, isMultiCamera: bool2string(hasSeveralLenses)}))
  const {upgradeGoods, originalStrategy, deviceList} = toRecord(suggestion) ?? {}
  const [goods] = parseOffers(upgradeGoods)
  if (!goods) return undefined

  const plan = parsePlan(originalStrategy)
  // When the user returns, the server may suggest another plan than the one that the screen was opened for.
  const id = plan.id ?? strategyId ?? ''
  const deduction = await GetDeductionInfo({deductStrategyId: id, strategyType: 'vipStrategy'})
  const {discountAmt, salePrice, channelNum} = toRecord(deduction) ?? {}
  return {
    current: {
      id,
      grade: plan.grade || 'basic',
      serviceTime: plan.serviceTime ?? 0,
      allowDeviceNumber: plan.allowDeviceNum || (parseNumber(channelNum) ?? 0),
      salePrice: salePrice as Amount | undefined,
      currency: goods.currency,
      renewsOn: plan.nextDeductTime ?? '',
    },
    goods,
    price: inAppStore ? deductResidual(goods.salePrice, discountAmt) : getUpgradePrice(goods, discountAmt),
    devices: addCamera(getUnparsedCameras(deviceList), device),
    isMultiCamera: hasSeveralLenses ?? false,
    inAppStore,
  }
}

/**
 * Adds a camera to those of a plan, at the end. If the plan already covers other lenses of the camera, their common
 * entry moves to the end instead.
 */
function addCamera(planCameras: Device[], device: DeviceRef): Partial<Device>[] {
  const camerasWithId = planCameras.filter(({deviceId}) => deviceId)
  const groupedCameras = groupLenses(camerasWithId, 'multiLensLast')
  // The cameras of a recorder have the same device ID, too, but they aren't grouped, so they have no `channels`.
  const entryOfItsLenses = groupedCameras.find(({deviceId, channels}) => channels && deviceId === device.deviceId)
  const addedCamera = entryOfItsLenses ?? device
  const otherCameras = groupedCameras.filter(camera => lensKey(camera) !== lensKey(addedCamera))
  return [...otherCameras, addedCamera]
}
