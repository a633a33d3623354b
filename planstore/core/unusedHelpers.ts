import type {ProjectType} from '@app/payment/core/types'
import {isMainland} from '@app/runtime/edition/edition'
import {toRecord} from '@app/runtime/parse/toRecord'
import {toServiceOrigin} from '@app/runtime/request/toOrigin'
import {session} from '@app/runtime/session'
import {PayType} from './goods/types'
import type {Id} from './types'

// Helpers that no screen uses yet.

interface DeviceCheck {
  isValid: boolean
  /** Text for the log. */
  message: string
}

const passed = (message: string): DeviceCheck => ({isValid: true, message})
const failed = (message: string): DeviceCheck => ({isValid: false, message})

/** Checks that every camera in a list has an ID and a channel. With `force`, the value must be a list or missing. */
export function checkSelectedDevices(devices: unknown, force = false): DeviceCheck {
  const isList = Array.isArray(devices)
  // The message means "not opened from a camera, check passed".
  if (!force && !(isList && devices.length)) return passed('非设备入口进入，校验通过')
  if (devices === undefined || devices === null) return passed('No device list provided')
  if (!isList) return failed('Device list is not an array')
  if (!devices.length) return passed('Device list is empty')
  for (const [place, entry] of devices.entries()) {
    const item = `Item ${place + 1} in the device list`
    const device = toRecord(entry)
    if (!device) return failed(`${item} is not a valid object`)
    const missing = ['deviceId', 'channelId'].find(field => (device[field] ?? '') === '')
    if (missing) return failed(`${item} is missing required field ${missing}, or the value is empty`)
  }
  return passed('Device list validation passed')
}

export const isFisheyeDoorbell = (productId?: string): boolean | undefined => productId?.includes('807200')

const partnerPayTypes: readonly string[] = [PayType.STRIPE_PAY, PayType.APPLE_PAY]

/** Whether an edition supports a payment method. */
export function checkPayType(payAppId: Id, projectType: ProjectType = 'Base'): boolean {
  const payTypes = projectType === 'Kolvetra' ? partnerPayTypes : Object.values<string>(PayType)
  return payTypes.includes(String(payAppId).trim())
}

/** Strategy type of a plan that renews. */
const RENEWING_PLAN = 3

/** Returns the `renewFlag` that an offer for this plan would have. Undefined unless `strategyType` is a number. */
export function fromatRenewFlag({strategyType}: {strategyType?: unknown}): 'renew' | 'no' | undefined {
  if (typeof strategyType !== 'number') return undefined
  return strategyType === RENEWING_PLAN ? 'renew' : 'no'
}

/** Splits a price at the decimal point without padding: 12.5 becomes "12" and "5". */
export const moneySplitFilter = (price: number | string): string[] => String(price).split('.')

/** Translation keys for the two parts of an inspection. */
export const DetectionMaps = {device: 'inspcetion.category.device', picture: 'inspection.picture.status'} as const

export const ifMainLand = <T>(mainland: T, other: T): T => (isMainland() ? mainland : other)

/** Returns the base URL of the edition's web pages. Empty until the server is known. */
export function H5_VAS_HOST(): string {
  const host = toServiceOrigin(session.host)
  return host && `${host}/webFront/${ifMainLand('domesticBase', 'Base_zentavobaseapp')}/`
}
