import {getFormatTime} from '@app/runtime/utils/dates'
import {isMainLand} from '../core/PaymentLibConfig'
import {paymentApi} from '../core/paymentApi'
import {paymentSettings} from '../core/paymentSettings'
import {validApplePay, validStripePay} from '../core/providerOf'
import type {CreatedPayment, CreatePaymentRequest, PaymentConfig, PaymentRequest} from '../core/types'
import {checkCreatePaymentProps, type PaymentEdition} from './checkCreatePaymentProps'
import {getCancelUrl, getReturnUrl} from './returnLinks'

/** Tells that the buyer's form has taken over: it runs the payment again. */
export const customerInfoMissing = 'less customerInfoData'

const isPartner = ({projectInfo}: PaymentConfig) => projectInfo?.projectType === 'Kolvetra'

const create: Record<PaymentEdition, (request: CreatePaymentRequest) => Promise<CreatedPayment | null | undefined>> = {
  mainland: paymentApi.createPaymentForMainland,
  partner: paymentApi.createPaymentForKolvetra,
  others: paymentApi.createPaymentForOversea,
}

function openCustomerForm(request: PaymentRequest) {
  const {navigation, UserCustomerInfoRouteName} = request.config.kolvetraInfo ?? {}
  if (!navigation || !UserCustomerInfoRouteName) throw "the buyer's form can't be opened"
  navigation.navigate(UserCustomerInfoRouteName, {paymentRunProps: request})
}

/** Where pay pages send the user back to, and whatever else the edition adds. */
async function linksOf(config: PaymentConfig): Promise<Partial<CreatePaymentRequest>> {
  const {returnUrl, cancelUrl, returnRnInfo, aliNewSign} = config
  if (isMainLand())
    return {returnUrl: returnUrl || paymentSettings.mainlandReturnUrl, cancelUrl, aliNewSign: aliNewSign ?? true}
  if (!returnRnInfo) return {returnUrl, cancelUrl, aliNewSign}
  return {
    returnUrl: returnUrl || (await getReturnUrl(config)),
    cancelUrl: cancelUrl || (await getCancelUrl(config)),
    aliNewSign,
  }
}

async function requestOf(config: PaymentConfig): Promise<CreatePaymentRequest> {
  const {orderId, payAppId, itemName, payTypeVersion, appleFlag, createPaymentProps, kolvetraInfo} = config
  const request = {
    orderId,
    orderNo: orderId,
    payAppId,
    itemName,
    ...(await linksOf(config)),
    payTypeVersion,
    appleFlag,
    ...createPaymentProps,
  }
  if (!isPartner(config)) return request
  const now = new Date()
  return {
    ...request,
    localOrderTime: getFormatTime(now),
    orderTimestamp: Math.floor(now.getTime() / 1000),
    needEncode: true,
    ...kolvetraInfo?.customerInfoData,
  }
}

/** Creates the payment of an order on the server. Sent once: a repeated call could charge twice. */
export async function createPayment(request: PaymentRequest): Promise<CreatedPayment | typeof customerInfoMissing> {
  const {config} = request
  const {payAppId, kolvetraInfo} = config
  const needsBuyer = Boolean(kolvetraInfo?.isStripeIOSPay)
  // The pay centre takes the order itself.
  if (validStripePay(payAppId) && !needsBuyer) return {}
  if (isPartner(config) && (validApplePay(payAppId) || needsBuyer) && !kolvetraInfo?.customerInfoData) {
    openCustomerForm(request)
    return customerInfoMissing
  }
  const edition = isMainLand() ? 'mainland' : isPartner(config) ? 'partner' : 'others'
  const body = await requestOf(config)
  checkCreatePaymentProps(edition, body, request)
  return (await create[edition](body)) ?? {}
}
