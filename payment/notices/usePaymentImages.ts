import {PaymentLibConfig} from '../core/PaymentLibConfig'

const names = ['general_icon_error', 'setting_icon_check'] as const
type Images = Record<(typeof names)[number], {uri: string}>

/** Returns the payment library's images from the host's current resource server. */
export function usePaymentImages(): Images {
  const folder = PaymentLibConfig.IMAGE_BASE_URL
  return Object.fromEntries(names.map(name => [name, {uri: folder && `${folder}${name}@3x.png`}])) as Images
}
