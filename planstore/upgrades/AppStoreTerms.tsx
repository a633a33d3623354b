import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Price} from '@app/services/ui/Price'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {countedUnit} from '../common/plans/periodTexts'
import type {Goods} from '../core/goods/types'

interface AppStoreTermsProps {
  goods: Goods
  /** How it renews. */
  text: string
}

/** What the App Store will charge, above the button that leads there: the plan's card may have been scrolled away. */
export function AppStoreTerms({goods, text}: AppStoreTermsProps) {
  const {c40, c41} = usePluginTheme().colors
  return (
    <View style={styles.terms}>
      <Price
        currency={goods.currency}
        amount={goods.salePrice}
        unit={countedUnit(goods.serviceTime)}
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
