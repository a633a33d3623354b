import {getPunctuation} from '@app/runtime/i18n/getPunctuation'
import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {money} from '@app/services/base/money'
import {Price} from '@app/services/ui/Price'
import {AppText} from '@app/ui/AppText'
import {useScaleSize} from '@app/ui/useScaleSize'
import {StyleSheet, View} from 'react-native'
import type {Amount} from '../../../core/types'
import type {BuyEnterTax} from '../tax/useBuyEnterTax'
import {payBarStyles} from './payBarStyles'

export interface PayPrice {
  finalPrice: Amount
  /** Crossed-out price beside the final one. It may be 0. */
  liningPrice?: Amount | undefined
  /** Currency symbol as displayed, such as "US$". */
  curSymbol: string
}

interface PriceRowsProps {
  price: PayPrice
  tax: BuyEnterTax
  color?: string | undefined
}

/** Total that the user pays now, and the tax included in it. */
export function PriceRows({price: {finalPrice, liningPrice, curSymbol}, tax, color}: PriceRowsProps) {
  const {c10, c40} = usePluginTheme().colors
  const barStyles = payBarStyles(useScaleSize())
  const {isDue} = tax.state
  return (
    <View style={styles.rows}>
      {isDue && (
        <View style={styles.row}>
          <AppText size={14} color={c40}>
            {t('service_subscribe_tax') + getPunctuation().colon.trimEnd()}
          </AppText>
          <AppText size={14} color={c40}>
            {money(curSymbol, tax.getTax(finalPrice))}
          </AppText>
        </View>
      )}
      <View style={styles.row}>
        <AppText color={c40} style={barStyles.total}>
          {t('good.total')}
        </AppText>
        <Price
          testID="payPrice"
          currency={curSymbol}
          amount={tax.addTax(finalPrice)}
          signSize={barStyles.signSize}
          color={color ?? c10}
          style={barStyles.finalPrice}
        />
        {!isDue && liningPrice !== undefined && (
          <AppText color={c40} style={barStyles.liningPrice}>
            {money(curSymbol, liningPrice)}
          </AppText>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  rows: {marginBottom: 13},
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', columnGap: 8},
})
