import type {CallOptions} from '@app/services/base/createServiceRequests'
import {Post} from '../request'
import {protectModuleConfig} from '../settings/config'

/** These functions return the App Store status in the formats that different server methods expect. */
export const getNumericAppleFlag = () => ({appleFlag: protectModuleConfig.appleFlag})
export const getStringAppleFlag = () => ({appleFlag: String(protectModuleConfig.appleFlag === 1)})
export const getAppleAccountFields = () => {
  const {supportApplePromotion, isNewAppleId} = protectModuleConfig
  return {...getNumericAppleFlag(), supportApplePromotion, isNewAppleId}
}
export const getAppleRenewalFields = () => {
  const {supportApplePromotion, ...account} = getAppleAccountFields()
  return {...account, needAppleRenewFree: supportApplePromotion}
}

/** Creates a function that calls a server method and adds fields of the plug-in, which override the caller's. */
export const methodWith =
  <Body extends object, Reply>(name: string, getExtraFields: () => object, send = Post) =>
  (fields?: Body, options?: CallOptions): Promise<Reply> =>
    send<Reply>(`/${name}`, {...fields, ...getExtraFields()}, options)
