import {isMainland} from '@app/runtime/edition/edition'
import {getApplicationInfo} from '@app/runtime/phone/applicationInfo'
import {session} from '@app/runtime/session'
import type {Phone} from '../host/createPhone'
import type {PhoneSettings} from '../host/types'
import {simulatePhone} from './simulatePhone'

/**
 * Simulates a phone with a new user, and fetches from its host app what every plug-in fetches at the start. Use this for
 * code that runs without a plug-in. `openComponent` only needs `simulatePhone`.
 */
export async function signIn(settings?: Partial<PhoneSettings>): Promise<Phone> {
  const phone = simulatePhone(settings)
  await Promise.all([session.refresh(), getApplicationInfo(isMainland())])
  return phone
}
