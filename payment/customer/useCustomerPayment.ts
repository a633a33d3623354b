import {useState} from 'react'
import {infoEncrypt} from '../core/infoCrypt'
import {paymentSettings} from '../core/paymentSettings'
import type {PaymentRequest} from '../core/types'
import {PaymentErrorForCode} from '../notices/PaymentErrorForCode'
import {PaymentErrorForPayType} from '../notices/PaymentErrorForPayType'
import {PaymentMiddleware} from '../pipeline/PaymentMiddleware'
import type {CustomerFields} from './UserCustomerInfoModel'

/** Returns `pay`, which restarts the payment that the buyer's form interrupted, now with the buyer's data. */
export function useCustomerPayment({config, orderInfo, paymentAdapter}: PaymentRequest) {
  const [isPaying, setPaying] = useState(false)

  const encrypt = (info: string) =>
    info && infoEncrypt({info, environment: config.environment, secretKey: paymentSettings.customerSecret})

  async function run({email, name, minorPhone, majorPhone, country}: CustomerFields): Promise<void> {
    const customerInfoData = {
      customerEmail: await encrypt(email.value.trim()),
      customerFullName: await encrypt(name.value),
      customerPhoneNumber: await encrypt(minorPhone.value + majorPhone.value),
      customerCountry: await encrypt(country.value),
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
