import {method} from '../request'
import type {ChargeType, Device, DeviceRef} from '../types'

/** The user's account. */
export const getAccount = method<object, {country?: unknown}>('user.info.GetUserInfo')

/** A promotion's page. */
export const GetInfoByActivityCode = method<{code: string; appleFlag?: boolean}, unknown>(
  'vas.activity.GetInfoByActivityCode',
)

type RightsOfCamera = Pick<Device, 'deviceId' | 'channelId' | 'productId' | 'isMultiCamera'> & {chargeType: ChargeType}
/** Better rights that wait for a camera, and taking them. */
export const GetDeviceRightsUpgradePopInfo = method<RightsOfCamera & {sceneType: string}, unknown>(
  'charge.info.GetDeviceRightsUpgradePopInfo',
)
export const RightsUpgrade = method<RightsOfCamera, unknown>('charge.info.RightsUpgrade')

/** What a camera's own agent watches; a product of "-1" goes out as the empty text. */
export const checkDeviceAgent = method<
  {did: string; pid: string; cid: string | undefined},
  {hasConfig?: boolean; agents?: {location?: string; eventGroups?: ({eventGroup?: string} | null)[] | null}}
>('agent.device.CheckDeviceAgent')
/** The people whom a camera tells apart. */
export const MemberInfoQuery = method<Partial<DeviceRef>, {memberList?: unknown}>('cloud.message.MemberInfoQuery')
