import {t} from '@app/runtime/i18n/t'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {pricePerMonth} from '../../common/money/pricePerMonth'
import {countedUnit} from '../../common/plans/periodTexts'
import {monthsOf} from '../../core/goods/durations'
import {isOEM} from '../../core/settings/editionSwitches'
import {isTrial, type Offer} from '../types'
import {PriceElement, type PriceSize} from './PriceElement'

/** Font sizes shared by all cards of a list. */
export interface PriceSizes {
  main: PriceSize
  small: PriceSize
}

interface OfferPricesProps {
  offer: Offer
  /** Whether longer plans show a monthly price, with the total price below or beside it. */
  byMonth: boolean
  color: string
  unitColor?: string
  /** Whether to show the cents as large as the rest of the price. */
  isFeatured?: boolean
  limit: number
  sizes: PriceSizes
  isSideBySide?: boolean
  /** Tag shown after the total price. */
  tag?: ReactNode
}

/** Price of a trial after its free period, or current price of a promotion. */
export function OfferPrices(props: OfferPricesProps) {
  const {offer, byMonth, color, unitColor, isFeatured = false, limit, sizes, isSideBySide, tag} = props
  const {currency, serviceTime} = offer
  const price = isTrial(offer) ? offer.salePrice : offer.price.displayPrice
  const months = monthsOf(serviceTime)
  const isSplit = byMonth && months > 1
  const look = {currency, color, unitColor}
  const unit = countedUnit(serviceTime)
  const line = isSideBySide ? limit / 2 : limit
  const whole = line - (isSideBySide ? GAP : 0)
  const isTagBelow = whole - TAG < LEGIBLE
  return (
    <View style={[styles.prices, isSideBySide && styles.side]}>
      <PriceElement
        {...look}
        // In OEM editions, the plan that follows a trial isn't charged in the app.
        amount={isOEM && isTrial(offer) ? 0 : isSplit ? pricePerMonth(price, months) : price}
        unit={isSplit ? t('good.model.month') : unit}
        scales={isFeatured ? {sign: 0.8, cents: 1, unit: 0.55} : {sign: 0.8, cents: 0.8, unit: 0.7}}
        limit={line}
        font={sizes.main}
      />
      {isSplit && (
        <View style={[styles.whole, isTagBelow && styles.stacked]}>
          <PriceElement
            {...look}
            amount={price}
            unit={unit}
            limit={whole - (tag && !isTagBelow ? TAG : 0)}
            font={sizes.small}
            reference={sizes.main.size}
          />
          {tag}
        </View>
      )}
    </View>
  )
}

/** Gap between two prices side by side. */
const GAP = 8
/** Width reserved for the tag. */
const TAG = 62
/** Minimum width for a legible price. If the tag leaves less, it moves below the price. */
const LEGIBLE = 50

const styles = StyleSheet.create({
  // Keeps the prices at the bottom of the card, whatever its height.
  prices: {marginTop: 'auto'},
  side: {flexDirection: 'row', alignItems: 'flex-end', flexWrap: 'wrap', columnGap: GAP},
  whole: {flexDirection: 'row', alignItems: 'center', gap: 6},
  stacked: {flexDirection: 'column', alignItems: 'flex-start', gap: 2},
})
