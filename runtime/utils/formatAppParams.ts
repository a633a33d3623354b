import {readLaunchText} from '../plugin/launch'
import type {HostProps} from '../plugin/types'

/** What a service plug-in's screens read of the host's props: one flat record. */
export interface LaunchParams {
  /** Where the user came from. */
  enter_from: string
  deviceHashKey?: unknown
  /** Empty for a device without a product. */
  productId: unknown
  /** The opener's launch parameters as they came. */
  extProps?: string
  [field: string]: unknown
}

const NO_PRODUCT = '-1'
const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined)

export function formatAppParams({props, extendParam, ext, trackParam, enter_from, ...rest}: HostProps): LaunchParams {
  const extProps = extendParam || ext
  const opened = readLaunchText(extProps)
  const device = readLaunchText(textOf(props))
  const {productId} = opened
  return {
    ...rest,
    ...opened,
    enter_from: String(
      readLaunchText(textOf(trackParam)).enter_from || opened.enter_from || device.enter_from || enter_from || '',
    ),
    deviceHashKey: device.p,
    productId: productId && String(productId) !== NO_PRODUCT ? productId : '',
    extProps,
  }
}
