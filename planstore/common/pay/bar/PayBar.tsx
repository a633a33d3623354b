import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {useUserId} from '@app/runtime/useUserId'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import type {TappedOffer} from '../order/isOfferStillValid'
import {TaxAddressStrip} from '../tax/TaxAddressStrip'
import {type BuyEnterTax, useBuyEnterTax} from '../tax/useBuyEnterTax'
import {PayTypeList, type PayTypeListProps} from './PayTypeList'
import {type PayPrice, PriceRows} from './PriceRows'

export interface PayBarProps extends Omit<PayTypeListProps, 'confirmPay' | 'payCheck' | 'termsColor' | 'children'> {
  /** Total to display. The bar adds the tax. */
  price?: PayPrice | undefined
  /** Called to start the payment, but never without an `offer`. `extras` contains the tax fields for the order. */
  confirmPay(payAppId: string, extras: ReturnType<BuyEnterTax['getOrderFields']>, tapped: TappedOffer): void
  /** Additional check by the page. If it returns false, the payment doesn't start. */
  beforePay?(payAppId: string): boolean | Promise<boolean>
  /** Color of the price and the terms. */
  color?: string | undefined
  /** Whether the bar is part of a sheet instead of the footer of a page. */
  isInModal?: boolean
  style?: StyleProp<ViewStyle>
  /** Rendered below the price. If this is a function, its argument adds the tax to a price. */
  children?: ReactNode | ((withTax: BuyEnterTax['addTax']) => ReactNode)
}

/**
 * Footer of a page that sells a plan: the price with tax, the payment methods and the terms. It remounts when another
 * user signs in. The shop and the screen for changing a plan use `CheckoutFooter` instead.
 */
export const PayBar = (props: PayBarProps) => <PayBarContent key={useUserId()} {...props} />

function PayBarContent(props: PayBarProps) {
  const {offer, price, confirmPay, beforePay, color, isInModal = false, style, children, ...listProps} = props
  const {c43} = usePluginTheme().colors
  const {bottom} = useSafeAreaInsets()
  const tax = useBuyEnterTax()
  const tapped = offer && {...offer, shownTotal: tax.addTax(offer.tag.now)}

  async function canPay(payAppId: string): Promise<boolean> {
    if (!(await tax.mayPay())) return false
    const isAllowedByPage = await beforePay?.(payAppId)
    return isAllowedByPage !== false
  }

  return (
    <View style={[{backgroundColor: c43}, !isInModal && [styles.foot, {paddingBottom: Math.max(bottom, 15)}], style]}>
      <TaxAddressStrip tax={tax} isInModal={isInModal} />
      <PayTypeList
        {...listProps}
        offer={tapped}
        termsColor={color}
        confirmPay={payAppId => {
          if (tapped) confirmPay(payAppId, tax.getOrderFields(), tapped)
        }}
        payCheck={canPay}
        style={!isInModal && styles.list}
      >
        {price && <PriceRows price={price} tax={tax} color={color} />}
        {typeof children === 'function' ? children(tax.addTax) : children}
      </PayTypeList>
    </View>
  )
}

const styles = StyleSheet.create({
  foot: {borderTopLeftRadius: 15, borderTopRightRadius: 15, boxShadow: '0px -3px 8px #7575751A'},
  list: {paddingHorizontal: 25, paddingTop: 15},
})
