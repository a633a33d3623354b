/*
 * Declares typed server calls about the user's homes, their basic information and devices, and
 * guides. They are built by `method`, so each posts its first argument, takes an optional abort
 * signal as its second and resolves with undefined if there is no data.
 */
import type {Family, GuideEntry} from '../appModel'
import type {DeviceRecord} from '../types'
import {method, timedOptions} from './method'

export const getUserFamily = method<
  {defaultFamilyNameRule: true; familyId?: string; uuid?: string | undefined},
  {families?: Family[]}
>('family.manager.UserFamilyGet', timedOptions)
export const getUserCanaryInfo = method<object, {newCanary?: unknown}>('user.info.GetUserCanaryInfo')
/**
 * Posts to the same server method as `fetchPopupGuide`, but through the shared `Post`, which logs
 * a failure.
 */
export const getFunctionGuide = method<{isRn: 1; hashCode: string}, {guideList?: GuideEntry[]; hashCode?: string}>(
  'common.service.GetFunctionGuide',
)

export type FamilyBaseInfo = {
  /** 1 for Celsius, 2 for Fahrenheit. */
  familyOwnerCountryTemperatureStandard?: 1 | 2
  familyLocation?: {
    address?: string
    /**
     * Convert coordinates before adding to them, as "+" would join a string: "1" + 2 gives "12".
     */
    latitude?: number | string
    longitude?: number | string
    latitudeDelta?: number
    longitudeDelta?: number
    provinceName?: string
    cityName?: string
    district?: string
  }
}
export const familyBaseInfoGet = method<{familyId: string}, FamilyBaseInfo>('family.manager.FamilyBaseInfoGet')

/** `offset` is the number of devices already fetched. `roomId` "-1" stands for all rooms. */
export const queryDeviceBasicInfo = method<
  {familyId: string; roomId: '-1'; offset: number; limit: number; transferStr: string},
  {hasNextPage?: boolean; transferStr?: string; deviceList?: DeviceRecord[]}
>('device.list.DeviceBasicInfoQuery')
