import {Popup} from '@app/services/ui/Popup'
import {GoodsContext, useGoodsContext} from '../shared/useGoodsContext'
import type {BuyEnterOverseaProps} from './BuyEnterOversea'
import {CheckoutFooter} from './CheckoutFooter'
import {useCheckout} from './useCheckout'

interface CheckoutModalProps extends BuyEnterOverseaProps {
  visible: boolean
  onClose(): void
}

/** Checkout footer in a sheet, always in the light theme. */
export function CheckoutModal({visible, onClose, style, ...options}: CheckoutModalProps) {
  const goodsContext = useGoodsContext()
  const checkout = useCheckout(options)
  const {buyInfo, disabled, entryInfo} = options
  return (
    <Popup visible={visible} onClose={onClose} bodyStyle={{paddingHorizontal: 0}}>
      {/* Sheets are rendered outside the screen's component tree, so they need the context again. */}
      <GoodsContext value={goodsContext}>
        <CheckoutFooter
          checkout={checkout}
          buyInfo={buyInfo}
          disabled={disabled}
          entryInfo={entryInfo}
          style={{...style, themeMode: 'light', hideShadow: true, containerStyle: {borderRadius: 25}}}
        />
      </GoodsContext>
    </Popup>
  )
}
