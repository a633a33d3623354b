import type {CallOptions} from '@app/services/base/createServiceRequests'
import {Post} from '../request'
import {protectModuleConfig} from '../settings/config'

/** App Store status in the formats that server methods expect. Each method takes one of them. */
export const appleNumber = () => ({appleFlag: protectModuleConfig.appleFlag})
export const appleText = () => ({appleFlag: String(protectModuleConfig.appleFlag === 1)})
export const appleAccount = () => {
  const {supportApplePromotion, isNewAppleId} = protectModuleConfig
  return {...appleNumber(), supportApplePromotion, isNewAppleId}
}
export const renewingAccount = () => {
  const {supportApplePromotion, ...account} = appleAccount()
  return {...account, needAppleRenewFree: supportApplePromotion}
}

/**
 * Creates a function that calls a server method with additional fields known to the plug-in, which override the
 * caller's.
 */
export const methodWith =
  <Body extends object, Reply>(name: string, known: () => object, send = Post) =>
  (fields?: Body, options?: CallOptions): Promise<Reply> =>
    send<Reply>(`/${name}`, {...fields, ...known()}, options)
