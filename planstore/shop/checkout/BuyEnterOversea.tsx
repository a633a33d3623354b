import {CheckoutFooter, type CheckoutFooterStyle} from './CheckoutFooter'
import {type CheckoutOptions, useCheckout} from './useCheckout'

export interface BuyEnterOverseaProps extends CheckoutOptions {
  style?: CheckoutFooterStyle
}

/** Footer of a screen for buying the selected offer, with its price, payment methods and terms. */
export function BuyEnterOversea({style, ...options}: BuyEnterOverseaProps) {
  const checkout = useCheckout(options)
  const {buyInfo, disabled, entryInfo} = options
  return (
    <CheckoutFooter checkout={checkout} buyInfo={buyInfo} disabled={disabled} entryInfo={entryInfo} style={style} />
  )
}
