import {getFormatTime} from '@app/runtime/utils/dates'
import {getPaymentEdition, type PaymentEdition} from '../core/getPaymentEdition'
import {getPaymentRegion} from '../core/PaymentLibConfig'
import {paymentApi} from '../core/paymentApi'
import {validApplePay, validStripePay} from '../core/paymentProviders'
import {paymentSettings} from '../core/paymentSettings'
import type {CreatedPayment, CreatePaymentRequest, PaymentConfig, PaymentRequest} from '../core/types'
import {checkCreatePaymentProps} from './checkCreatePaymentProps'
import {getCancelUrl, getReturnUrl} from './returnLinks'

/** Result of `createPayment` if it opened the buyer's form instead. The form restarts the payment. */
export const customerInfoMissing = 'less customerInfoData'

const sendRequest: Record<PaymentEdition, typeof paymentApi.createPaymentForOversea> = {
  mainland: paymentApi.createPaymentForMainland,
  partner: paymentApi.createPaymentForKolvetra,
  others: paymentApi.createPaymentForOversea,
}

/** Creates the payment of an order on the server. Don't retry this, because a repeated request could charge twice. */
export async function createPayment(request: PaymentRequest): Promise<CreatedPayment | typeof customerInfoMissing> {
  const {config} = request
  const {payAppId, projectInfo, kolvetraInfo} = config
  const isCardPaymentWithBuyer = Boolean(kolvetraInfo?.isStripeIOSPay)
  // The web payment center creates all other card payments itself.
  if (validStripePay(payAppId) && !isCardPaymentWithBuyer) return {}

  const edition = getPaymentEdition(getPaymentRegion(), projectInfo?.projectType)
  // In the partner edition, App Store purchases need the buyer's data, too.
  const needsBuyer = edition === 'partner' && (validApplePay(payAppId) || isCardPaymentWithBuyer)
  if (needsBuyer && !kolvetraInfo?.customerInfoData) {
    openCustomerForm(request)
    return customerInfoMissing
  }

  const body = await buildPaymentRequest(config, edition)
  checkCreatePaymentProps(edition, body, request)
  const payment = await sendRequest[edition](body)
  return payment ?? {}
}

function openCustomerForm(request: PaymentRequest) {
  const {navigation, UserCustomerInfoRouteName} = request.config.kolvetraInfo ?? {}
  if (!navigation || !UserCustomerInfoRouteName) throw 'the buyer form has no route'
  navigation.navigate(UserCustomerInfoRouteName, {paymentRunProps: request})
}

async function buildPaymentRequest(config: PaymentConfig, edition: PaymentEdition): Promise<CreatePaymentRequest> {
  const {orderId, payAppId, itemName, payTypeVersion, appleFlag, createPaymentProps, kolvetraInfo} = config
  const aliNewSign = edition === 'mainland' ? (config.aliNewSign ?? true) : config.aliNewSign
  const request = {
    orderId,
    orderNo: orderId,
    payAppId,
    itemName,
    ...(await buildReturnLinks(config, edition)),
    aliNewSign,
    payTypeVersion,
    appleFlag,
    ...createPaymentProps,
  }
  if (edition !== 'partner') return request
  const now = new Date()
  return {
    ...request,
    localOrderTime: getFormatTime(now),
    orderTimestamp: Math.floor(now.getTime() / 1000),
    needEncode: true,
    ...kolvetraInfo?.customerInfoData,
  }
}

/** Builds the links that lead from payment pages back to the app. */
async function buildReturnLinks(
  config: PaymentConfig,
  edition: PaymentEdition,
): Promise<Pick<CreatePaymentRequest, 'returnUrl' | 'cancelUrl'>> {
  const {returnUrl, cancelUrl, returnRnInfo} = config
  if (edition === 'mainland') return {returnUrl: returnUrl || paymentSettings.mainlandReturnUrl, cancelUrl}
  if (!returnRnInfo) return {returnUrl, cancelUrl}
  return {
    returnUrl: returnUrl || (await getReturnUrl(config)),
    cancelUrl: cancelUrl || (await getCancelUrl(config)),
  }
}
