import {method, Post, PostGoods} from '../request'
import type {ChargeType, DeviceRef} from '../types'
import {appleNumber, methodWith} from './appStoreFields'

export interface ServerPages {
  /** Web pages by their type. */
  urlConfig?: {pages?: ({type?: string; url?: string} | null)[] | null}
  h5UrlConfig?: {domainAddr?: string}
}
export const getH5Host = method<object, ServerPages>('common.service.GlobalConfigGet')

/** Whether a promotion runs. */
export const getPromotion = methodWith<object, {exist?: unknown; activityList?: unknown; activityIdList?: unknown}>(
  'vas.manage.GetActivityInfoExist',
  appleNumber,
)

/** By protocol key: an address, or a record. */
export interface ResourceMap {
  resourceMap?: Record<string, unknown> | null
}
/** What running promotions show everywhere, and on the pages of one service. */
export const getPromotionResources = method<object, ResourceMap>('vas.manage.GetGeneralResourceByType')
export const getGoodsResources = method<{chargeType: ChargeType}, ResourceMap | null>(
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
/** Answers with the link itself. */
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
/** What the server wants a user to be shown, which `readDisplay` cleans. */
export const getDisplayResultNew = method<DisplayQuery, unknown>('vas.recommend.GetDisplayResultNew', PostGoods)

export const GetVasFAQList = method<{chargeType: ChargeType}, {items?: unknown}>('charge.info.GetVasFAQList')

const quietly = <T>(name: string, fields?: object) => Post<T>(`/${name}`, fields, {quiet: true})
/** Alerts speak the app's language from now on. */
export const UserAiInsightLanguageSet = () => quietly<unknown>('vas.protect.UserAiInsightLanguageSet')
/** "on", or missing: gift cards may be shown on an iPhone. */
export const GetShieldState = () => quietly<{status?: string}>('vas.pointcard.GetShieldState')
/** Lets the user pay outside the App Store. */
export const AuthorityAcquiring = (fields: {authorityList: string[]; appleFlag: boolean}) =>
  quietly<unknown>('strategy.pay.AuthorityAcquiring', fields)
export const KeepUserAction = method<Partial<DeviceRef> & {popType: 'chooseConfirm'}, unknown>(
  'client.promotion.KeepUserAction',
)
