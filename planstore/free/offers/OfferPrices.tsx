import {t} from '@app/runtime/i18n/t'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {pricePerMonth} from '../../common/money/pricePerMonth'
import {toCents} from '../../common/money/toCents'
import {periodUnit} from '../../common/plans/periodTexts'
import {PriceElement, PriceElementSmall, type PriceSize} from '../../common/prices/PriceElement'
import {isOEM} from '../../core/editionSwitches'
import {amountParts} from '../../core/goods/amounts'
import {monthsOf} from '../../core/goods/durations'
import {isTrial, type Offer} from '../types'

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
  suffixColor?: string
  /** Cents as large as the rest, and no cents for a long price. */
  isFeatured?: boolean
  limit: number
  sizes: PriceSizes
  isSideBySide?: boolean
  /** Behind the whole price. */
  tag?: ReactNode
}

const NOTHING = ['0', '00']

/** What an offer costs once its free period has ended. */
export function OfferPrices(props: OfferPricesProps) {
  const {offer, byMonth, color, suffixColor = color, isFeatured = false, limit, sizes, isSideBySide, tag} = props
  const {salePrice, serviceTime} = offer
  const months = monthsOf(serviceTime)
  const isSplit = byMonth && months > 1
  const monthly = isFeatured ? pricePerMonth(salePrice, months) : toCents(Number(salePrice) / months)
  const parts = isSplit ? (monthly > 0 ? amountParts(monthly, isFeatured) : []) : amountParts(offer.price.displayPrice)
  const look = {currency: `${offer.currency} `, color, suffixColor}
  const period = `/${periodUnit(serviceTime)}`
  const line = isSideBySide ? limit / 2 : limit
  return (
    <View style={isSideBySide && styles.side}>
      <PriceElement
        {...look}
        // These editions charge nothing for a trial's plan in the app.
        parts={isOEM && isTrial(offer) ? NOTHING : parts}
        suffix={isSplit ? `/${t('good.model.month')}` : period}
        centsScale={isFeatured ? 1 : 0.8}
        suffixScale={isFeatured ? 0.55 : 0.7}
        limit={line}
        font={sizes.main}
      />
      {isSplit && (
        <View style={styles.whole}>
          <PriceElementSmall
            {...look}
            parts={amountParts(salePrice)}
            suffix={period}
            limit={line - (tag ? TAG : 0)}
            font={sizes.small}
            reference={sizes.main.size}
          />
          {tag}
        </View>
      )}
    </View>
  )
}

/** What a tag takes of the line. */
const TAG = 62

const styles = StyleSheet.create({
  side: {flexDirection: 'row', alignItems: 'flex-end', flexWrap: 'wrap'},
  whole: {flexDirection: 'row', alignItems: 'center', gap: 6},
})
