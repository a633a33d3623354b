import type {Goods} from '../../../core/goods/types'
import {DeductionCycleExplain} from '../../prices/DeductionCycleExplain'
import {priceTag} from '../../prices/priceTag'
import {PayBar, type PayBarProps} from './PayBar'
import type {PayPrice} from './PriceRows'

interface BuyEnterCarryRenewTipsProps extends Omit<PayBarProps, 'goods' | 'tag' | 'price' | 'children'> {
  goods: Goods
  price: PayPrice
}

/** Payment bar for a plan that replaces another one. It also shows what each later period costs. */
export function BuyEnterCarryRenewTips({goods, price, ...bar}: BuyEnterCarryRenewTipsProps) {
  const {finalPrice} = price
  return (
    <PayBar {...bar} goods={goods} price={price} tag={priceTag(goods, finalPrice)}>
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
