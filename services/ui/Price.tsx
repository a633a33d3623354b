import {AppText, type AppTextProps} from '@app/ui/AppText'
import type {ReactNode} from 'react'
import {amountText, orderPrice} from '../base/money'

interface PriceProps extends Omit<AppTextProps, 'children'> {
  currency: string
  amount: unknown
  /** What the amount is for, such as "mo". */
  unit?: string | undefined
  /** Of the currency's sign and of the unit; without them all is as large as the amount. */
  signSize?: number | undefined
  unitSize?: number | undefined
}

/** A price in one text, written as `money` does. */
export function Price({currency, amount, unit, signSize, unitSize, ...text}: PriceProps) {
  const sign = (
    <AppText key="sign" size={signSize}>
      {currency}
    </AppText>
  )
  return (
    <AppText {...text}>
      {orderPrice<ReactNode>(sign, amountText(amount, currency))}
      {unit && <AppText size={unitSize} style={{fontWeight: 'normal'}}>{`/${unit}`}</AppText>}
    </AppText>
  )
}
