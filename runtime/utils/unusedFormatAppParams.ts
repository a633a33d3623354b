import {parseLaunchParams} from '../plugin/parseLaunchParams'
import type {HostProps} from '../plugin/types'

// No plug-in uses this function yet.

/** Launch parameters of a service plug-in: the host's props, flattened into one object. */
export interface LaunchParams {
  /** Entry point that the user came from. */
  enter_from: string
  deviceHashKey?: unknown
  /** Empty if the device has no product. */
  productId: unknown
  /** Launch parameters from the caller, as the original string. */
  extProps?: string
  [field: string]: unknown
}

const NO_PRODUCT = '-1'
const toStringOrUndefined = (value: unknown) => (typeof value === 'string' ? value : undefined)

export function formatAppParams({props, extendParam, ext, trackParam, enter_from, ...rest}: HostProps): LaunchParams {
  const extProps = extendParam || ext
  const callerParams = parseLaunchParams(extProps)
  const deviceParams = parseLaunchParams(toStringOrUndefined(props))
  const trackingParams = parseLaunchParams(toStringOrUndefined(trackParam))
  const enterFrom = trackingParams.enter_from || callerParams.enter_from || deviceParams.enter_from || enter_from || ''
  const {productId} = callerParams
  return {
    ...rest,
    ...callerParams,
    enter_from: String(enterFrom),
    deviceHashKey: deviceParams.p,
    productId: productId && String(productId) !== NO_PRODUCT ? productId : '',
    extProps,
  }
}
