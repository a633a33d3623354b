import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {priceLine} from '../../common/choose/planCard'
import type {Goods} from '../../core/goods/types'

/** What a plan costs a month, and smaller for its whole time. */
export function PriceText({goods, color}: {goods: Goods; color: string}) {
  const {currency, amount, unit, whole} = priceLine(goods)
  return (
    <View style={styles.line}>
      <AppText size={14} color={color} style={styles.bold}>
        {currency}
        <AppText size={22} color={color} style={styles.bold}>
          {amount}
        </AppText>
        {unit}
      </AppText>
      {whole !== undefined && (
        <AppText size={11} color={color} style={styles.whole}>
          {whole}
        </AppText>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  line: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8},
  bold: {fontWeight: 'bold'},
  whole: {flexShrink: 1},
})
