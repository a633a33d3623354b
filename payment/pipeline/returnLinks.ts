import {getReturnTarget} from '../core/getReturnTarget'
import {initH5Hosts, isCompleteUrl} from '../core/initH5Hosts'
import {PaymentLibConfig} from '../core/PaymentLibConfig'
import {getPaymentProvider, type Provider, validApplePay} from '../core/paymentProviders'
import {setClientInfo} from '../core/setClientInfo'
import type {PaymentConfig, ReturnRnInfo} from '../core/types'
import {addPropsToH5Url, addPropsToNativeUrl, nativePropsByPlatForm} from '../core/webQuery'

/** Default type of the return link for each provider. Undefined if the provider needs none. */
const defaultReturnTypes: Record<Provider, ReturnRnInfo['returnRnType']> = {
  alipay: undefined,
  apple: undefined,
  momo: 'native',
  paypal: 'h5',
  stripe: undefined,
  wechat: undefined,
}

function getPaymentReturnType({returnRnInfo, payAppId}: PaymentConfig) {
  const provider = getPaymentProvider(payAppId)
  return returnRnInfo?.returnRnType || (provider && defaultReturnTypes[provider])
}

/** Returns the app's URL scheme. OEM apps use their brand name. */
function getAppScheme({projectInfo = {}}: PaymentConfig): string {
  const {projectType = 'Base', brandName = ''} = projectInfo
  return projectType === 'OEM' ? brandName.toLowerCase().replace(/\s/g, '') : 'orvellife'
}

/**
 * Builds the link that leads from the payment provider back to the app. Empty if the provider needs none, or if the
 * redirect page has no address.
 */
async function buildReturnLink(config: PaymentConfig, getExtraProps: () => Promise<object>): Promise<string> {
  const {moduleKey = '', moduleName = '', props} = getReturnTarget(config)
  const returnType = getPaymentReturnType(config)
  if (returnType === 'native') {
    const target = nativePropsByPlatForm({moduleKey, moduleName, extendParam: props})
    return addPropsToNativeUrl(`${getAppScheme(config)}://rn/vas/jump`, target)
  }
  if (returnType !== 'h5') return ''
  const {H5_Pay_RnReDirect} = await initH5Hosts(PaymentLibConfig.projectInfo)
  if (!isCompleteUrl(H5_Pay_RnReDirect)) return ''
  return addPropsToH5Url(H5_Pay_RnReDirect, {...props, moduleKey, moduleName, ...(await getExtraProps())})
}

/**
 * Builds the link back to the app after payment. Throws if the redirect page has no address, because the user would pay
 * without ever seeing the result.
 */
export async function getReturnUrl(config: PaymentConfig): Promise<string> {
  if (!config.returnRnInfo) return ''
  if (validApplePay(config.payAppId)) return 'applePay'
  const link = await buildReturnLink(config, async () => ({lan: (await setClientInfo(config.environment)).language}))
  if (!link && getPaymentReturnType(config) === 'h5') throw 'the redirect page has no URL'
  return link
}

/** Builds the link that leads to the order list after the user cancels the payment. */
export async function getCancelUrl(config: PaymentConfig): Promise<string> {
  const {returnRnInfo} = config
  if (!returnRnInfo) return ''
  const {returnRnType} = returnRnInfo
  const orders = {moduleKey: 'vas-order-oversea', moduleName: 'VasOrderList', returnRnType}
  return buildReturnLink({...config, returnRnInfo: orders}, async () => ({}))
}
