import type {Camera} from '../../../shared/camera'
import {method, methodWithoutAppleFlags} from '../request'

interface BannerRequest extends Camera {
  enter_from: string
  /** View that sends the request, and the reason, such as "ServiceListBannerNew_init". */
  request_from: string
  bannerVisible?: boolean
  chargeTypes?: string
}
export const getServiceListBanner = method<BannerRequest, {chargeDetail?: unknown}>(
  'vas.appmanage.GetGeneralVasStrategyRecommend',
)

interface ServiceRequest extends Camera {
  enter_from: string
  /** Kinds of service, separated by commas. */
  chargeTypes: string
}
const addRequiredFields = (fields: ServiceRequest) => ({
  ...fields,
  deviceVendor: '',
  accessType: '',
  deviceModel: '',
  needCheckDevice: true,
})
const getServiceInfo = method<ReturnType<typeof addRequiredFields>, {serviceList?: unknown}>(
  'vas.appmanage.GetGeneralVasServiceStrategyInfo',
)
const getStorageInfo = method<ReturnType<typeof addRequiredFields>, Record<string, unknown>>(
  'vas.appmanage.GetGeneralVasStorageDisplayInfo',
)
/** Fetches the camera's services of the given kinds, with their plans. */
export const getServiceListPage = (fields: ServiceRequest) => getServiceInfo(addRequiredFields(fields))
/** Fetches the offer for a camera's storage management page. */
export const GetVasStorageDisplayInfo = (fields: ServiceRequest) => getStorageInfo(addRequiredFields(fields))

export const getPromotionResources = method<object, {resourceMap?: unknown}>('vas.manage.GetGeneralResourceByType')
export const GetResourceConfigByType = method<{keyList: readonly string[]}, {resourceList?: unknown}>(
  'vas.manage.GetGeneralResourceConfigByType',
)
export const getUserDeviceAgentConfig = method<object, {devices?: unknown}>('vas.appmanage.GetUserDeviceAgentConfig')
export const setFreePop = methodWithoutAppleFlags<object>('vas.appmanage.SetFreePop')
export const keepUserAction = methodWithoutAppleFlags<{deviceId: string; productId: string; popType: string}>(
  'client.promotion.KeepUserAction',
)
