import {Price} from '@app/services/ui/Price'
import {AppText} from '@app/ui/AppText'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import type {Goods} from '../../core/goods/types'
import {getPlanPriceParts} from './planCardTexts'

interface PriceLineProps {
  goods: Goods
  color: string
  /** Content after the price. On small phones, it wraps to its own line. */
  children?: ReactNode
}

/** Price of a plan, usually per month. For longer periods, the total follows in smaller text. */
export function PriceLine({goods, color, children}: PriceLineProps) {
  const {total, ...shownPrice} = getPlanPriceParts(goods)
  return (
    <View style={styles.line}>
      <Price {...shownPrice} size={22} signSize={14} unitSize={14} color={color} style={styles.bold} />
      {total !== undefined && (
        <AppText size={11} color={color} style={styles.total}>
          {total}
        </AppText>
      )}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  line: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', alignSelf: 'stretch', columnGap: 6},
  bold: {fontWeight: 'bold'},
  total: {flexShrink: 1},
})
