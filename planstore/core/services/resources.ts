import {method, Post, PostGoods} from '../request'
import type {ChargeType, DeviceRef} from '../types'
import {getNumericAppleFlag} from './appStoreFields'
import {methodWith} from './methodWith'

export interface ServerPages {
  urlConfig?: {pages?: ({type?: string; url?: string} | null)[] | null}
  h5UrlConfig?: {domainAddr?: string}
}
export const getH5Host = method<object, ServerPages>('common.service.GlobalConfigGet')

/** Fetches whether a promotion is running. */
export const getPromotion = methodWith<object, {exist?: unknown; activityList?: unknown; activityIdList?: unknown}>(
  'vas.manage.GetActivityInfoExist',
  getNumericAppleFlag,
)

/** Resources by protocol key, each a URL or an object. */
export interface ResourceMap {
  resourceMap?: Record<string, unknown> | null
}
/** Fetch the images, colors and texts of running promotions, either for all screens or for those of one service. */
export const getPromotionResources = method<object, ResourceMap>('vas.manage.GetGeneralResourceByType')
export const fetchGoodsResources = method<{chargeType: ChargeType}, ResourceMap | null>(
  'vas.activity.GetResourceByGoodsTypeNew',
  PostGoods,
)

export interface Resource {
  protocolKey?: string
  url?: string
  icon?: string
  content?: string
}
export const fetchResourceConfigByType = method<{keyList: string[]}, {resourceList?: (Resource | null)[] | null}>(
  'vas.manage.GetGeneralResourceConfigByType',
)
/** Fetches the link for buying vouchers in Russia. The response is the link itself. */
export const getPayEnterResource = method<{resourceName: 'ResourceForRussiaPayEnter'}, unknown>(
  'vas.manage.GetResourceFromPayEnter',
  PostGoods,
)

interface DisplayQuery extends Partial<DeviceRef> {
  enterFrom: string
  displayProtocolList: string[]
  humanActivity?: '0' | '1' | 1
  replaceThingObject?: object
}
/** Fetches content selected for the user. Parse it with `parsePersonalizedContent` or `parsePersonalizedValues`. */
export const getDisplayResultNew = method<DisplayQuery, unknown>('vas.recommend.GetDisplayResultNew', PostGoods)

export const GetVasFAQList = method<{chargeType: ChargeType}, {items?: unknown}>('charge.info.GetVasFAQList')

const postQuietly = <T>(name: string, fields?: object) => Post<T>(`/${name}`, fields, {quiet: true})
/** Sets the language of alerts to the app's language. */
export const UserAiInsightLanguageSet = () => postQuietly<unknown>('vas.protect.UserAiInsightLanguageSet')
/** Fetches whether gift cards may be shown on iOS. They may if `status` is "on" or missing. */
export const GetShieldState = () => postQuietly<{status?: string}>('vas.pointcard.GetShieldState')
/** Requests permission for the user to pay outside the App Store. */
export const AuthorityAcquiring = (fields: {authorityList: string[]; appleFlag: boolean}) =>
  postQuietly<unknown>('strategy.pay.AuthorityAcquiring', fields)
export const KeepUserAction = method<Partial<DeviceRef> & {popType: 'chooseConfirm'}, unknown>(
  'client.promotion.KeepUserAction',
)
