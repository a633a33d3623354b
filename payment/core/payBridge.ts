import {createServiceBridge} from '@app/runtime/bridge/hostBridge'
import {answers, defineOperations, none} from '@app/runtime/bridge/operations'
import {getPaymentPlugin} from './getPaymentPlugin'
import {getPaymentRegion, isMainLand, PaymentLibConfig} from './PaymentLibConfig'
import type {ApplePromotion, Environment} from './types'

type Flag = boolean | string
type Purchase = {productId: string; quantity: string; orderId: string; offerInfo?: ApplePromotion}
type HandOver = {payChannel: 'Alipay' | 'WXPay'; payInfo: string; sessionId: string}
type Page = {mk: string; mn: string; ext: object}

const postNative = createServiceBridge(getPaymentPlugin)
const addNativePrefix = (path: string) => PaymentLibConfig.nativePrefix + path

const operations = defineOperations(
  postNative,
  isMainLand,
  {
    getUserInfo: answers<{userId?: string; countryCode?: string}>('common/getUserInfo'),
    applySignIn: 'common/pushLogin',
    startModule: {path: 'common/startModule', params: (page: Page) => page},
    exitRnContainer: {path: 'common/exitRnContainer', params: none},
    checkThirdAppIsInstall: 'common/checkThirdAppIsInstall',
    loginout: {path: 'common/logout', mainland: 'common/loginout', params: none},
    applePay: {path: 'pay/action', params: (purchase: Purchase) => purchase},
    supportApplePay: answers<{state?: Flag} | undefined>('pay/supportApplePay'),
    appleReceipt: answers<{receipt?: string} | undefined>('pay/receipt'),
    supportApplePromotion: answers<{state?: Flag} | undefined>('pay/supportPromotion'),
    getOAuthInfo: answers<{clientUA?: string}>('common/getOauthInfo'),
    wechatRenewal: 'common/wechatRenewal',
    commonPay: {path: 'common/pay', params: (payment: HandOver) => payment},
    wechatRenewalNew: 'common/WXOpenMiniProgram',
    getAppleSubcriptions: answers<{purchaseInfos?: unknown} | undefined>('pay/getApplePayAllPurchaseInfo'),
    getConstantUrl: 'common/getConstantUrl',
  },
  addNativePrefix,
)

/** Host operations for payments. The outcome of a purchase arrives later, as a notice. */
export const payBridge = {
  ...operations,
  /** Opens a URL in a web view. The host operation depends on the edition, which callers can override. */
  openWebContainer: ({url}: {url: string}, environment: Environment = getPaymentRegion()): Promise<unknown> =>
    postNative(addNativePrefix(environment === 'mainland' ? 'common/pushWebviewContainer' : 'common/webview'), {url}),
}
