import {AppText, type AppTextProps} from '@app/ui/AppText'
import type {ReactNode} from 'react'
import {formatAmount, getPriceParts} from '../base/money'

interface PriceProps extends Omit<AppTextProps, 'children'> {
  currency: string
  amount: unknown
  /** Unit that the price applies to, such as "mo" for a month. */
  unit?: string | undefined
  /** Font size of the currency symbol and of the unit. Both default to the size of the amount. */
  signSize?: number | undefined
  unitSize?: number | undefined
}

/** Price in a single text element. The text is the same as that of `money`. */
export function Price({currency, amount, unit, signSize, unitSize, ...text}: PriceProps) {
  const sign = (
    <AppText key="sign" size={signSize}>
      {currency}
    </AppText>
  )
  return (
    <AppText {...text}>
      {getPriceParts<ReactNode>(sign, formatAmount(amount, currency))}
      {unit && <AppText size={unitSize} style={{fontWeight: 'normal'}}>{`/${unit}`}</AppText>}
    </AppText>
  )
}
