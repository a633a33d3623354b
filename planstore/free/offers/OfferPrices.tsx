import {t} from '@app/runtime/i18n/t'
import type {ComponentProps, ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {pricePerMonth} from '../../common/money/pricePerMonth'
import {formatPricePeriod} from '../../common/plans/periodTexts'
import {toMonths} from '../../core/goods/durations'
import {isOEM} from '../../core/settings/editionSwitches'
import {isTrial, type Offer} from '../types'
import {PriceElement} from './PriceElement'
import type {PriceSizes} from './usePriceSizes'

interface OfferPricesProps {
  offer: Offer
  /** Whether longer plans show a monthly price, with the total price below or beside it. */
  showsMonthlyPrice: boolean
  color: string
  unitColor?: string
  hasLargeCents?: boolean
  /** Width available for the prices. */
  width: number
  sizes: PriceSizes
  isSideBySide?: boolean
  /** Tag shown after the total price. */
  tag?: ReactNode
}

/** Price of a trial after its free period, or current price of a promotion. */
export function OfferPrices(props: OfferPricesProps) {
  const {offer, showsMonthlyPrice, color, unitColor, hasLargeCents = false, width, sizes, isSideBySide, tag} = props
  const {currency, serviceTime} = offer
  const totalPrice = isTrial(offer) ? offer.salePrice : offer.price.displayPrice
  const months = toMonths(serviceTime)
  const hasMonthlyPrice = showsMonthlyPrice && months > 1
  const mainPrice = hasMonthlyPrice ? pricePerMonth(totalPrice, months) : totalPrice
  // OEM editions show that a trial is free at first, instead of its later price.
  const isShownAsFree = isOEM && isTrial(offer)

  const look = {currency, color, unitColor}
  const periodUnit = formatPricePeriod(serviceTime)
  const columnWidth = isSideBySide ? width / 2 : width
  return (
    <View style={[styles.prices, isSideBySide && styles.side]}>
      <PriceElement
        {...look}
        amount={isShownAsFree ? 0 : mainPrice}
        unit={hasMonthlyPrice ? t('good.model.month') : periodUnit}
        scales={hasLargeCents ? {sign: 0.8, cents: 1, unit: 0.55} : {sign: 0.8, cents: 0.8, unit: 0.7}}
        maxWidth={columnWidth}
        font={sizes.main}
      />
      {hasMonthlyPrice && (
        <TotalPrice
          {...look}
          amount={totalPrice}
          unit={periodUnit}
          maxWidth={isSideBySide ? columnWidth - GAP : columnWidth}
          font={sizes.small}
          mainFontSize={sizes.main.size}
          tag={tag}
        />
      )}
    </View>
  )
}

/** Price with a tag beside it, or below it if there is too little room. */
function TotalPrice({tag, maxWidth, ...price}: ComponentProps<typeof PriceElement> & {tag: ReactNode}) {
  const widthBesideTag = maxWidth - TAG_WIDTH
  const isTagBelow = widthBesideTag < MIN_PRICE_WIDTH
  const isBesideTag = Boolean(tag) && !isTagBelow
  return (
    <View style={[styles.total, isTagBelow && styles.stacked]}>
      <PriceElement {...price} maxWidth={isBesideTag ? widthBesideTag : maxWidth} />
      {tag}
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
  total: {flexDirection: 'row', alignItems: 'center', gap: 6},
  stacked: {flexDirection: 'column', alignItems: 'flex-start', gap: 2},
})
