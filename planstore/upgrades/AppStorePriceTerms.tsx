import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Price} from '@app/services/ui/Price'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {formatPricePeriod} from '../common/plans/periodTexts'
import type {Goods} from '../core/goods/types'

interface AppStorePriceTermsProps {
  goods: Goods
  /** Renewal terms. */
  text: string
}

/**
 * Price and renewal terms of an App Store purchase. They are repeated above the button because the plan's card may be
 * scrolled out of view.
 */
export function AppStorePriceTerms({goods, text}: AppStorePriceTermsProps) {
  const {c40, c41} = usePluginTheme().colors
  return (
    <View style={styles.terms}>
      <Price
        currency={goods.currency}
        amount={goods.salePrice}
        unit={formatPricePeriod(goods.serviceTime)}
        size={20}
        signSize={14}
        unitSize={14}
        color={c40}
        style={styles.price}
      />
      <AppText size={12} color={c41} style={styles.text}>
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  terms: {alignItems: 'center', gap: 4, marginHorizontal: -12, marginBottom: 10},
  price: {fontWeight: 'bold'},
  text: {textAlign: 'center', lineHeight: 17},
})
