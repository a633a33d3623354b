import {PaymentLibConfig} from '../core/PaymentLibConfig'

const names = ['general_icon_error', 'setting_icon_check'] as const
type Images = Record<(typeof names)[number], {uri: string}>

/** Returns the remote images of the payment library, from the resource server that the host currently names. */
export function usePaymentImages(): Images {
  const folder = PaymentLibConfig.IMAGE_BASE_URL
  return Object.fromEntries(names.map(name => [name, {uri: folder && `${folder}${name}@3x.png`}])) as Images
}
