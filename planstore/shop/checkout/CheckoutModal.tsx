import {Popup} from '@app/services/ui/Popup'
import {GoodsEngineContext, useGoodsEngine} from '../engine/useGoodsEngine'
import {BuyEnterOversea, type BuyEnterOverseaProps} from './BuyEnterOversea'
import {useCheckout} from './useCheckout'

interface CheckoutModalProps extends BuyEnterOverseaProps {
  visible: boolean
  onClose(): void
}

/** Checkout footer in a sheet, always in the light theme. */
export function CheckoutModal({visible, onClose, style, ...sold}: CheckoutModalProps) {
  const engine = useGoodsEngine()
  const checkout = useCheckout(sold)
  return (
    <Popup visible={visible} onClose={onClose} bodyStyle={{paddingHorizontal: 0}}>
      {/* Sheets are rendered outside the screen's component tree, so they need the context again. */}
      <GoodsEngineContext value={engine}>
        <BuyEnterOversea
          {...sold}
          checkout={checkout}
          style={{...style, themeMode: 'light', hideShadow: true, containerStyle: {borderRadius: 25}}}
        />
      </GoodsEngineContext>
    </Popup>
  )
}
