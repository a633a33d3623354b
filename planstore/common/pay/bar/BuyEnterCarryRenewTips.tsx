import {money} from '@app/services/base/money'
import type {Amount} from '../../../core/types'
import {countedUnit} from '../../plans/periodTexts'
import {DeductionText} from '../../prices/DeductionText'
import {PayBar, type PayBarProps} from './PayBar'
import type {PayPrice} from './PriceRows'

interface BuyEnterCarryRenewTipsProps extends Omit<PayBarProps, 'price' | 'children'> {
  price?: (PayPrice & {secondPrice?: Amount}) | undefined
  /** Of one period, in seconds. */
  serviceTime: number
  /** Nothing can be paid, and no price is explained. */
  disabled?: boolean
}

/** The pay bar of a plan that renews: it also says what every later period costs, where that is more. */
export function BuyEnterCarryRenewTips(props: BuyEnterCarryRenewTipsProps) {
  const {price, serviceTime, disabled, color, beforePay, ...bar} = props
  const {finalPrice = 0, secondPrice = 0, curSymbol = ''} = price ?? {}
  return (
    <PayBar {...bar} price={price} color={color} beforePay={payAppId => !disabled && (beforePay?.(payAppId) ?? true)}>
      {withTax =>
        !disabled &&
        // Until the tax is known there is nothing to say.
        withTax(finalPrice) !== '-' &&
        Number(finalPrice) < Number(secondPrice) && (
          <DeductionText
            now={money(curSymbol, withTax(finalPrice))}
            later={money(curSymbol, withTax(secondPrice), countedUnit(serviceTime))}
            color={color}
          />
        )
      }
    </PayBar>
  )
}
