import {t} from '@app/runtime/i18n/t'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {pricePerMonth} from '../../common/money/pricePerMonth'
import {countedUnit} from '../../common/plans/periodTexts'
import {monthsOf} from '../../core/goods/durations'
import {isOEM} from '../../core/settings/editionSwitches'
import {isTrial, type Offer} from '../types'
import {PriceElement, type PriceSize} from './PriceElement'

/** The sizes that all cards of a list share. */
export interface PriceSizes {
  main: PriceSize
  small: PriceSize
}

interface OfferPricesProps {
  offer: Offer
  /** A longer period's price is told by the month, with the whole one below or beside it. */
  byMonth: boolean
  color: string
  unitColor?: string
  /** Cents as large as the rest. */
  isFeatured?: boolean
  limit: number
  sizes: PriceSizes
  isSideBySide?: boolean
  /** Behind the whole price. */
  tag?: ReactNode
}

/** What a trial costs once its free period has ended, or a promotion now. */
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
        // These editions charge nothing for a trial's plan in the app.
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

/** Between two prices that stand side by side. */
const GAP = 8
/** What a tag takes of the line. */
const TAG = 62
/** A price that has less room beside the tag would be too small to read: the tag goes below it. */
const LEGIBLE = 50

const styles = StyleSheet.create({
  // At the foot of the card, however high that is.
  prices: {marginTop: 'auto'},
  side: {flexDirection: 'row', alignItems: 'flex-end', flexWrap: 'wrap', columnGap: GAP},
  whole: {flexDirection: 'row', alignItems: 'center', gap: 6},
  stacked: {flexDirection: 'column', alignItems: 'flex-start', gap: 2},
})
