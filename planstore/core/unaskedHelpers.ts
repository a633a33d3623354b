import type {ProjectType} from '@app/payment/core/types'
import {isMainland} from '@app/runtime/edition/edition'
import {recordOf} from '@app/runtime/read/recordOf'
import {serviceOrigin} from '@app/runtime/request/cloudOrigin'
import {session} from '@app/runtime/session'
import {PayType} from './goods/types'
import type {Id} from './types'

// What no page calls yet.

interface DeviceCheck {
  isValid: boolean
  /** For the log. */
  message: string
}

const passed = (message: string): DeviceCheck => ({isValid: true, message})
const failed = (message: string): DeviceCheck => ({isValid: false, message})

/** Whether each camera of a list is named. With `force` a list that is something else does not pass for none. */
export function checkSelectedDevices(devices: unknown, force = false): DeviceCheck {
  const isList = Array.isArray(devices)
  if (!force && !(isList && devices.length)) return passed('非设备入口进入，校验通过')
  if (devices === undefined || devices === null) return passed('No device list provided')
  if (!isList) return failed('Device list is not an array')
  if (!devices.length) return passed('Device list is empty')
  for (const [place, entry] of devices.entries()) {
    const item = `Item ${place + 1} in the device list`
    const device = recordOf(entry)
    if (!device) return failed(`${item} is not a valid object`)
    const missing = ['deviceId', 'channelId'].find(field => (device[field] ?? '') === '')
    if (missing) return failed(`${item} is missing required field ${missing}, or the value is empty`)
  }
  return passed('Device list validation passed')
}

export const isFisheyeDoorbell = (productId?: string): boolean | undefined => productId?.includes('807200')

const ofPartner: readonly string[] = [PayType.STRIPE_PAY, PayType.APPLE_PAY]

/** Whether an edition can be paid in that way. */
export const checkPayType = (payAppId: Id, projectType: ProjectType = 'Base'): boolean =>
  (projectType === 'Kolvetra' ? ofPartner : Object.values<string>(PayType)).includes(String(payAppId).trim())

/** Whether a plan renews, as offers write it, for a plan whose kind is a number; nothing for any other. */
export const fromatRenewFlag = ({strategyType}: {strategyType?: unknown}): 'renew' | 'no' | undefined =>
  typeof strategyType === 'number' ? (strategyType === 3 ? 'renew' : 'no') : undefined

/** "12" and "5" of 12.5: nothing is filled up. */
export const moneySplitFilter = (price: number | string): string[] => String(price).split('.')

/** What the two halves of an inspection are called, as text keys. */
export const DetectionMaps = {device: 'inspcetion.category.device', picture: 'inspection.picture.status'} as const

export const ifMainLand = <T>(mainland: T, other: T): T => (isMainland() ? mainland : other)

/** The folder of the edition's web pages; empty until the cloud is known. */
export function H5_VAS_HOST(): string {
  const host = serviceOrigin(session.host)
  return host && `${host}/webFront/${ifMainLand('domesticBase', 'Base_zentavobaseapp')}/`
}
