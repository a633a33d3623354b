import type {CallOptions} from '@app/services/base/createServiceRequests'
import {Post} from '../request'
import {protectModuleConfig} from '../settings/config'

/** What the App Store said, in the forms that the server's methods take; each takes one of them. */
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

/** A method that also gets what the plug-in knows by itself; that wins over the caller's fields. */
export const methodWith =
  <Body extends object, Reply>(name: string, known: () => object, send = Post) =>
  (fields?: Body, options?: CallOptions): Promise<Reply> =>
    send<Reply>(`/${name}`, {...fields, ...known()}, options)
