import {useState} from 'react'
import {infoEncrypt} from '../core/infoCrypt'
import {paymentSettings} from '../core/paymentSettings'
import type {PaymentRequest} from '../core/types'
import {PaymentErrorForCode} from '../notices/PaymentErrorForCode'
import {PaymentErrorForPayType} from '../notices/PaymentErrorForPayType'
import {PaymentMiddleware} from '../pipeline/PaymentMiddleware'
import type {CustomerFields} from './UserCustomerInfoModel'

/** Restarts the payment that the form interrupted, now with the buyer's data. */
export function useCustomerPayment({config, orderInfo, paymentAdapter}: PaymentRequest) {
  const [isPaying, setPaying] = useState(false)

  const secret = (info: string) =>
    info && infoEncrypt({info, environment: config.environment, secretKey: paymentSettings.customerWord})

  async function run({email, name, minorPhone, majorPhone, country}: CustomerFields): Promise<void> {
    const customerInfoData = {
      customerEmail: await secret(email.value.trim()),
      customerFullName: await secret(name.value),
      customerPhoneNumber: await secret(minorPhone.value + majorPhone.value),
      customerCountry: await secret(country.value),
    }
    await new PaymentMiddleware()
      .errorHandle(PaymentErrorForCode)
      .errorHandle(PaymentErrorForPayType)
      .run({config: {...config, kolvetraInfo: {...config.kolvetraInfo, customerInfoData}}, orderInfo, paymentAdapter})
  }

  async function pay(fields: CustomerFields): Promise<void> {
    if (isPaying) return
    setPaying(true)
    await run(fields).finally(() => setPaying(false))
  }

  return {isPaying, pay}
}
