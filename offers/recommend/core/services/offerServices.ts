import type {Camera} from '../../../shared/camera'
import {method, plainMethod} from '../request'

interface BannerRequest extends Camera {
  enter_from: string
  /** Which view asks, and why: "ServiceListBannerNew_init". */
  request_from: string
  bannerVisible?: boolean
  chargeTypes?: string
}
export const getServiceListBanner = method<BannerRequest, {chargeDetail?: unknown}>(
  'vas.appmanage.GetGeneralVasStrategyRecommend',
)

interface ServiceRequest extends Camera {
  enter_from: string
  /** Kinds of service, joined by commas. */
  chargeTypes: string
}
const whole = (fields: ServiceRequest) => ({
  ...fields,
  deviceVendor: '',
  accessType: '',
  deviceModel: '',
  needCheckDevice: true,
})
const getServiceInfo = method<ReturnType<typeof whole>, {serviceList?: unknown}>(
  'vas.appmanage.GetGeneralVasServiceStrategyInfo',
)
const getStorageInfo = method<ReturnType<typeof whole>, Record<string, unknown>>(
  'vas.appmanage.GetGeneralVasStorageDisplayInfo',
)
/** Every service of a camera that is named, with its plan. */
export const getServiceListPage = (fields: ServiceRequest) => getServiceInfo(whole(fields))
/** One offer for the page that manages a camera's storage. */
export const GetVasStorageDisplayInfo = (fields: ServiceRequest) => getStorageInfo(whole(fields))

export const getPromotionResources = method<object, {resourceMap?: unknown}>('vas.manage.GetGeneralResourceByType')
export const GetResourceConfigByType = method<{keyList: readonly string[]}, {resourceList?: unknown}>(
  'vas.manage.GetGeneralResourceConfigByType',
)
export const getUserDeviceAgentConfig = method<object, {devices?: unknown}>('vas.appmanage.GetUserDeviceAgentConfig')
export const setFreePop = plainMethod<object>('vas.appmanage.SetFreePop')
export const keepUserAction = plainMethod<{deviceId: string; productId: string; popType: string}>(
  'client.promotion.KeepUserAction',
)
