import type {Goods} from '../../../core/goods/types'
import {DeductionCycleExplain} from '../../prices/DeductionCycleExplain'
import {toPriceTag} from '../../prices/toPriceTag'
import {PayBar, type PayBarProps} from './PayBar'
import type {PayPrice} from './PriceRows'

interface BuyEnterCarryRenewTipsProps extends Omit<PayBarProps, 'offer' | 'price' | 'children'> {
  goods: Goods
  price: PayPrice
}

/** Payment bar for a plan that replaces another one. It also shows the price of later billing periods. */
export function BuyEnterCarryRenewTips({goods, price, ...bar}: BuyEnterCarryRenewTipsProps) {
  const {finalPrice} = price
  return (
    <PayBar {...bar} offer={{goods, tag: toPriceTag(goods, finalPrice)}} price={price}>
      {withTax => (
        <DeductionCycleExplain
          isUpgrade
          goods={{...goods, salePrice: withTax(goods.salePrice)}}
          now={withTax(finalPrice)}
          markColor={bar.color}
        />
      )}
    </PayBar>
  )
}
