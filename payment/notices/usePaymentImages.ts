import {PaymentLibConfig} from '../core/PaymentLibConfig'

/** Returns the payment library's images from the host's current resource server. */
export function usePaymentImages() {
  const folder = PaymentLibConfig.IMAGE_BASE_URL
  const getSource = (name: string) => ({uri: folder ? `${folder}${name}@3x.png` : ''})
  return {
    general_icon_error: getSource('general_icon_error'),
    setting_icon_check: getSource('setting_icon_check'),
  }
}
