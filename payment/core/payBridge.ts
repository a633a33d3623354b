import {type BridgeParams, createServiceBridge} from '@app/runtime/bridge/hostBridge'
import {getRunningPlugin} from '@app/runtime/runningPlugin'
import {getPaymentRegion, isMainLand, PaymentLibConfig} from './PaymentLibConfig'
import type {ApplePromotion, Environment} from './types'

type Flag = boolean | string
/** Product to buy in the App Store. */
export type AppStoreProduct = {productId: string; quantity: string; orderId: string; offerInfo?: ApplePromotion}
type SdkPayment = {payChannel: 'Alipay' | 'WXPay'; payInfo: string; sessionId: string}
type Page = {mk: string; mn: string; ext: object}

const postNative = createServiceBridge(getRunningPlugin)

const callHost = <T = unknown>(path: string, params?: BridgeParams): Promise<T> =>
  postNative<T>(PaymentLibConfig.nativePrefix + path, params)

/** Host operations for payments. The outcome of a purchase arrives later, as a notice. */
export const payBridge = {
  getUserInfo: () => callHost<{userId?: string; countryCode?: string}>('common/getUserInfo'),
  getOAuthInfo: () => callHost<{clientUA?: string}>('common/getOauthInfo'),
  applySignIn: (params?: BridgeParams) => callHost('common/pushLogin', params),
  loginout: () => callHost(isMainLand() ? 'common/loginout' : 'common/logout'),

  startModule: (page: Page) => callHost('common/startModule', page),
  exitRnContainer: () => callHost('common/exitRnContainer'),
  /** Opens a URL in a web view. The host operation depends on the edition, which callers can override. */
  openWebContainer: ({url}: {url: string}, environment: Environment = getPaymentRegion()) =>
    callHost(environment === 'mainland' ? 'common/pushWebviewContainer' : 'common/webview', {url}),
  getConstantUrl: (params: {urlKeys: string[]}) => callHost('common/getConstantUrl', params),

  applePay: (product: AppStoreProduct) => callHost('pay/action', product),
  supportApplePay: () => callHost<{state?: Flag} | undefined>('pay/supportApplePay'),
  supportApplePromotion: () => callHost<{state?: Flag} | undefined>('pay/supportPromotion'),
  appleReceipt: () => callHost<{receipt?: string} | undefined>('pay/receipt'),
  getAppleSubcriptions: () => callHost<{purchaseInfos?: unknown} | undefined>('pay/getApplePayAllPurchaseInfo'),

  checkThirdAppIsInstall: (app: {id: string}) =>
    callHost<Flag | {result?: Flag} | null>('common/checkThirdAppIsInstall', app),
  commonPay: (payment: SdkPayment) => callHost('common/pay', payment),
  wechatRenewal: (params: BridgeParams) => callHost('common/wechatRenewal', params),
  wechatRenewalNew: (params: BridgeParams) => callHost('common/WXOpenMiniProgram', params),
}
