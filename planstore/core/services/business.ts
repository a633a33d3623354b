import {method} from '../request'
import type {ChargeType, Device, DeviceRef} from '../types'

export const fetchAccount = method<object, {country?: unknown}>('user.info.GetUserInfo')

/** Fetches the content of a promotion's landing page. */
export const GetInfoByActivityCode = method<{code: string; appleFlag?: boolean}, unknown>(
  'vas.activity.GetInfoByActivityCode',
)

type CameraRightsQuery = Pick<Device, 'deviceId' | 'channelId' | 'productId' | 'isMultiCamera'> & {
  chargeType: ChargeType
}
/** Fetch the benefit upgrade available for a camera, and activate it. */
export const GetDeviceRightsUpgradePopInfo = method<CameraRightsQuery & {sceneType: string}, unknown>(
  'charge.info.GetDeviceRightsUpgradePopInfo',
)
export const RightsUpgrade = method<CameraRightsQuery, unknown>('charge.info.RightsUpgrade')

/** Fetches the AI agent that is set up for a camera. The product ID "-1" must be sent as an empty string. */
export const checkDeviceAgent = method<
  {did: string; pid: string; cid: string | undefined},
  {hasConfig?: boolean; agents?: {location?: string; eventGroups?: ({eventGroup?: string} | null)[] | null}}
>('agent.device.CheckDeviceAgent')
/** Fetches the people that a camera can recognize. */
export const MemberInfoQuery = method<Partial<DeviceRef>, {memberList?: unknown}>('cloud.message.MemberInfoQuery')
