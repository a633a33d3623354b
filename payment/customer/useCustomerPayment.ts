import {useState} from 'react'
import {infoEncrypt} from '../core/infoCrypt'
import {paymentSettings} from '../core/paymentSettings'
import type {CustomerInfoData, Environment, PaymentRequest} from '../core/types'
import {PaymentErrorForCode} from '../notices/PaymentErrorForCode'
import {PaymentErrorForPayType} from '../notices/PaymentErrorForPayType'
import {PaymentMiddleware} from '../pipeline/PaymentMiddleware'
import type {CustomerFields} from './UserCustomerInfoModel'

/** Returns `pay`, which restarts the payment that the buyer's form interrupted, now with the buyer's data. */
export function useCustomerPayment(payment: PaymentRequest) {
  const [isPaying, setPaying] = useState(false)

  async function pay(fields: CustomerFields): Promise<void> {
    if (isPaying) return
    setPaying(true)
    await payAsCustomer(payment, fields).finally(() => setPaying(false))
  }

  return {isPaying, pay}
}

async function payAsCustomer({config, orderInfo, paymentAdapter}: PaymentRequest, fields: CustomerFields) {
  const customerInfoData = await encryptFields(fields, config.environment)
  const kolvetraInfo = {...config.kolvetraInfo, customerInfoData}
  await new PaymentMiddleware()
    .errorHandle(PaymentErrorForCode)
    .errorHandle(PaymentErrorForPayType)
    .run({config: {...config, kolvetraInfo}, orderInfo, paymentAdapter})
}

async function encryptFields(
  {email, name, minorPhone, majorPhone, country}: CustomerFields,
  environment?: Environment,
): Promise<CustomerInfoData> {
  async function encrypt(info: string) {
    if (!info) return ''
    return infoEncrypt({info, environment, secretKey: paymentSettings.customerSecret})
  }
  return {
    customerEmail: await encrypt(email.value.trim()),
    customerFullName: await encrypt(name.value),
    customerPhoneNumber: await encrypt(minorPhone.value + majorPhone.value),
    customerCountry: await encrypt(country.value),
  }
}
