import {getReturnTarget} from '../core/getReturnTarget'
import {initH5Hosts, isCompleteUrl} from '../core/initH5Hosts'
import {PaymentLibConfig} from '../core/PaymentLibConfig'
import {getPaymentProvider, validApplePay} from '../core/paymentProviders'
import {setClientInfo} from '../core/setClientInfo'
import type {PaymentConfig, ReturnRnInfo} from '../core/types'
import {addPropsToH5Url, addPropsToNativeUrl, nativePropsByPlatForm} from '../core/webQuery'

/**
 * Builds the link back to the app after payment. Throws if the redirect page has no address, because the user would pay
 * without ever seeing the result.
 */
export async function getReturnUrl(config: PaymentConfig): Promise<string> {
  if (!config.returnRnInfo) return ''
  // The App Store needs no link, so the server expects this word instead.
  if (validApplePay(config.payAppId)) return 'applePay'
  const link = await buildReturnLink(config, {withLanguage: true})
  if (!link && getReturnType(config) === 'h5') throw 'the redirect page has no URL'
  return link
}

/** Builds the link that leads to the order list after the user cancels the payment. */
export async function getCancelUrl(config: PaymentConfig): Promise<string> {
  const {returnRnInfo} = config
  if (!returnRnInfo) return ''
  const {returnRnType} = returnRnInfo
  const orders = {moduleKey: 'vas-order-oversea', moduleName: 'VasOrderList', returnRnType}
  return buildReturnLink({...config, returnRnInfo: orders}, {withLanguage: false})
}

/**
 * Builds the link that leads from the payment provider back to the app. Empty if the provider needs none, or if the
 * redirect page has no address.
 */
async function buildReturnLink(config: PaymentConfig, options: {withLanguage: boolean}): Promise<string> {
  switch (getReturnType(config)) {
    case 'native':
      return buildNativeLink(config)
    case 'h5':
      return buildH5Link(config, options)
    default:
      return ''
  }
}

/** Returns the type of the return link. Undefined if the provider needs none. */
function getReturnType({returnRnInfo, payAppId}: PaymentConfig): ReturnRnInfo['returnRnType'] {
  if (returnRnInfo?.returnRnType) return returnRnInfo.returnRnType
  const provider = getPaymentProvider(payAppId)
  if (provider === 'momo') return 'native'
  return provider === 'paypal' ? 'h5' : undefined
}

function buildNativeLink(config: PaymentConfig): string {
  const {moduleKey = '', moduleName = '', props} = getReturnTarget(config)
  const target = nativePropsByPlatForm({moduleKey, moduleName, extendParam: props})
  return addPropsToNativeUrl(`${getAppScheme(config)}://rn/vas/jump`, target)
}

/** Returns the app's URL scheme. OEM apps use their brand name. */
function getAppScheme({projectInfo = {}}: PaymentConfig): string {
  const {projectType = 'Base', brandName = ''} = projectInfo
  return projectType === 'OEM' ? brandName.toLowerCase().replace(/\s/g, '') : 'orvellife'
}

async function buildH5Link(config: PaymentConfig, {withLanguage}: {withLanguage: boolean}): Promise<string> {
  const {moduleKey = '', moduleName = '', props} = getReturnTarget(config)
  const {H5_Pay_RnReDirect} = await initH5Hosts(PaymentLibConfig.projectInfo)
  if (!isCompleteUrl(H5_Pay_RnReDirect)) return ''
  const params = {...props, moduleKey, moduleName}
  if (!withLanguage) return addPropsToH5Url(H5_Pay_RnReDirect, params)
  const {language} = await setClientInfo(config.environment)
  return addPropsToH5Url(H5_Pay_RnReDirect, {...params, lan: language})
}
