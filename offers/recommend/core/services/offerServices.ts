import type {Camera} from '../../../shared/camera'
import {createMethod, createPlainMethod} from '../request'

interface BannerRequest extends Camera {
  enter_from: string
  /** View that sends the request, and the reason, such as "ServiceListBannerNew_init". */
  request_from: string
  bannerVisible?: boolean
  chargeTypes?: string
}
export const getServiceListBanner = createMethod<BannerRequest, {chargeDetail?: unknown}>(
  'vas.appmanage.GetGeneralVasStrategyRecommend',
)

interface ServiceRequest extends Camera {
  enter_from: string
  /** Kinds of service, separated by commas. */
  chargeTypes: string
}
/** Fields that the server requires in addition. */
const requiredFields = {deviceVendor: '', accessType: '', deviceModel: '', needCheckDevice: true}
type CompleteRequest = ServiceRequest & typeof requiredFields

const getServiceInfo = createMethod<CompleteRequest, {serviceList?: unknown}>(
  'vas.appmanage.GetGeneralVasServiceStrategyInfo',
)
const getStorageInfo = createMethod<CompleteRequest, Record<string, unknown>>(
  'vas.appmanage.GetGeneralVasStorageDisplayInfo',
)
/** Fetches the camera's services of the given kinds, with their plans. */
export const getServiceListPage = (fields: ServiceRequest) => getServiceInfo({...fields, ...requiredFields})
/** Fetches the offer for a camera's storage management page. */
export const GetVasStorageDisplayInfo = (fields: ServiceRequest) => getStorageInfo({...fields, ...requiredFields})

export const getPromotionResources = createMethod<object, {resourceMap?: unknown}>(
  'vas.manage.GetGeneralResourceByType',
)
export const GetResourceConfigByType = createMethod<{keyList: readonly string[]}, {resourceList?: unknown}>(
  'vas.manage.GetGeneralResourceConfigByType',
)
export const getUserDeviceAgentConfig = createMethod<object, {devices?: unknown}>(
  'vas.appmanage.GetUserDeviceAgentConfig',
)
/** Tells the server that a popup was shown to the user. */
export const setFreePop = createPlainMethod<object>('vas.appmanage.SetFreePop')
export const keepUserAction = createPlainMethod<{deviceId: string; productId: string; popType: string}>(
  'client.promotion.KeepUserAction',
)
