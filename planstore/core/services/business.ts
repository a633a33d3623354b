import {method} from '../request'
import type {ChargeType, Device, DeviceRef} from '../types'

export const getAccount = method<object, {country?: unknown}>('user.info.GetUserInfo')

/** Fetches the landing page of a promotion. */
export const GetInfoByActivityCode = method<{code: string; appleFlag?: boolean}, unknown>(
  'vas.activity.GetInfoByActivityCode',
)

type RightsOfCamera = Pick<Device, 'deviceId' | 'channelId' | 'productId' | 'isMultiCamera'> & {chargeType: ChargeType}
/** Fetch the better benefits available for a camera, and activate them. */
export const GetDeviceRightsUpgradePopInfo = method<RightsOfCamera & {sceneType: string}, unknown>(
  'charge.info.GetDeviceRightsUpgradePopInfo',
)
export const RightsUpgrade = method<RightsOfCamera, unknown>('charge.info.RightsUpgrade')

/** Fetches what the camera's own agent watches for. The product ID "-1" must be sent as an empty string. */
export const checkDeviceAgent = method<
  {did: string; pid: string; cid: string | undefined},
  {hasConfig?: boolean; agents?: {location?: string; eventGroups?: ({eventGroup?: string} | null)[] | null}}
>('agent.device.CheckDeviceAgent')
/** Fetches the people that a camera can recognize. */
export const MemberInfoQuery = method<Partial<DeviceRef>, {memberList?: unknown}>('cloud.message.MemberInfoQuery')
