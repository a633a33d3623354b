import {formatDevice} from '@app/payment/core/formatDevice'
import type {Goods} from '../../../core/goods/types'
import type {Device, Id} from '../../../core/types'

/** Details of an order besides its offer and cameras. */
interface OtherInfo {
  /** The free period of a trial. */
  trialData?: {level?: string; serviceTime?: unknown; channelNum?: unknown}
  /** The plan that the new one replaces. `zeroOrderFlag` is set if its remaining value covers the first period. */
  upgradeInfo?: {deductStrategyId?: Id; zeroOrderFlag?: boolean}
  iccid?: string
  promoteFlag?: unknown
  promoteScene?: string
  activityCode?: string
  /** Requests a special App Store price, even if the object is empty. */
  ApplePromotion?: Record<string, unknown>
}

export interface OrderOptions {
  /** Cameras that the order is for. `device` is the main one, by default the first of the list. */
  deviceList?: (Partial<Device> | null)[]
  device?: Partial<Device>
  otherInfo?: OtherInfo
  /** Additional fields, which override all others. */
  extendProps?: object
}

/** Order fields that only the phone can provide. */
interface AppStoreFields {
  appleFlag: 0 | 1
  bTestFlight: boolean
  appBundleId?: string | undefined
}

/** Converts cameras to the format of an order, skipping entries without an ID. */
const toOrderDevices = (devices: unknown) =>
  Array.isArray(devices) ? devices.flatMap(device => formatDevice(device as Partial<Device>) ?? []) : []

function getTrialFlag({trialData, upgradeInfo}: OtherInfo): 0 | 1 | undefined {
  if (trialData) return 1
  return upgradeInfo ? 0 : undefined
}

/** Builds the request body of an order for a single offer. The goods page uses `buildOrderRequest` instead. */
export function buildOrderBody(
  payAppId: Id,
  {goodsId, appleGoodsNo}: Goods,
  {deviceList, device, otherInfo = {}, extendProps}: OrderOptions,
  {appBundleId, ...appStoreFields}: AppStoreFields,
): object {
  const {iccid, trialData, promoteFlag, promoteScene, activityCode, upgradeInfo, ApplePromotion} = otherInfo
  const devices = toOrderDevices(deviceList)
  const replaced = upgradeInfo?.deductStrategyId
  return {
    payAppId,
    iccid,
    trial: getTrialFlag(otherInfo),
    trialData,
    promoteFlag: promoteFlag ? '1' : undefined,
    promoteScene,
    activityCode,
    goodsList: [{goodsId, num: 1, appleGoodsId: appleGoodsNo}],
    ...(devices.length > 1 && {orderType: 'batchDevChoose', deviceList: devices}),
    strategyId: replaced,
    deductStrategyId: replaced,
    zeroOrderFlag: upgradeInfo?.zeroOrderFlag ? '1' : undefined,
    ...appStoreFields,
    encodeType: 'encrypt',
    ...(ApplePromotion && {needIdentifier: true, appBundleId, ...ApplePromotion}),
    ...(formatDevice(device) ?? devices[0]),
    ...extendProps,
  }
}
