import {t} from '@app/runtime/i18n/t'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {pricePerMonth} from '../../common/money/pricePerMonth'
import {formatPricePeriod} from '../../common/plans/periodTexts'
import {toMonths} from '../../core/goods/durations'
import {isOEM} from '../../core/settings/editionSwitches'
import {isTrial, type Offer} from '../types'
import {PriceElement, type PriceFontSize} from './PriceElement'

/** Font sizes shared by all cards of a list. */
export interface PriceSizes {
  main: PriceFontSize
  small: PriceFontSize
}

interface OfferPricesProps {
  offer: Offer
  /** Whether longer plans show a monthly price, with the total price below or beside it. */
  showsMonthlyPrice: boolean
  color: string
  unitColor?: string
  /** Whether to show the cents at full size. */
  isFeatured?: boolean
  limit: number
  sizes: PriceSizes
  isSideBySide?: boolean
  /** Tag shown after the total price. */
  tag?: ReactNode
}

/** Price of a trial after its free period, or current price of a promotion. */
export function OfferPrices(props: OfferPricesProps) {
  const {offer, showsMonthlyPrice, color, unitColor, isFeatured = false, limit, sizes, isSideBySide, tag} = props
  const {currency, serviceTime} = offer
  const price = isTrial(offer) ? offer.salePrice : offer.price.displayPrice
  const months = toMonths(serviceTime)
  const isSplit = showsMonthlyPrice && months > 1
  const look = {currency, color, unitColor}
  const unit = formatPricePeriod(serviceTime)
  const mainPriceWidth = isSideBySide ? limit / 2 : limit
  const totalPriceWidth = mainPriceWidth - (isSideBySide ? GAP : 0)
  const isTagBelow = totalPriceWidth - TAG_WIDTH < MIN_PRICE_WIDTH
  return (
    <View style={[styles.prices, isSideBySide && styles.side]}>
      <PriceElement
        {...look}
        // OEM editions show the price during the free period, which is 0, instead of the later one.
        amount={isOEM && isTrial(offer) ? 0 : isSplit ? pricePerMonth(price, months) : price}
        unit={isSplit ? t('good.model.month') : unit}
        scales={isFeatured ? {sign: 0.8, cents: 1, unit: 0.55} : {sign: 0.8, cents: 0.8, unit: 0.7}}
        maxWidth={mainPriceWidth}
        font={sizes.main}
      />
      {isSplit && (
        <View style={[styles.whole, isTagBelow && styles.stacked]}>
          <PriceElement
            {...look}
            amount={price}
            unit={unit}
            maxWidth={totalPriceWidth - (tag && !isTagBelow ? TAG_WIDTH : 0)}
            font={sizes.small}
            mainFontSize={sizes.main.size}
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
const TAG_WIDTH = 62
/** Minimum width for a legible price. If the tag leaves less, it moves below the price. */
const MIN_PRICE_WIDTH = 50

const styles = StyleSheet.create({
  // Keeps the prices at the bottom of the card, whatever its height.
  prices: {marginTop: 'auto'},
  side: {flexDirection: 'row', alignItems: 'flex-end', flexWrap: 'wrap', columnGap: GAP},
  whole: {flexDirection: 'row', alignItems: 'center', gap: 6},
  stacked: {flexDirection: 'column', alignItems: 'flex-start', gap: 2},
})
