import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {money} from '@app/services/base/money'
import type {AppTextProps} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {formatPricePeriod} from '../../common/plans/periodTexts'
import {DeductionCycleExplain} from '../../common/prices/DeductionCycleExplain'
import {MarkedText} from '../../common/prices/MarkedText'
import {toDays} from '../../core/goods/durations'
import type {Amount} from '../../core/types'
import {isTrial, type Offer} from '../types'

interface OfferNoteProps {
  offer: Offer
  /** Color of the price that is charged after the free period. */
  markColor?: string | undefined
  /** Returns a price including tax, or "-" while the tax is unknown. */
  withTax?(price: Amount): Amount
  style?: AppTextProps['style']
}

const identity = (price: Amount) => price

/**
 * Note on how long an offer is free or discounted and what it costs afterwards. Renders nothing if there is nothing to
 * explain.
 */
export function OfferNote({offer, markColor, withTax = identity, style}: OfferNoteProps) {
  const {c10, c40} = usePluginTheme().colors
  const {price, salePrice, currency, serviceTime} = offer
  const later = withTax(salePrice)
  if (isTrial(offer)) {
    const text = t('freeStrategy.pay.text', {
      day: toDays(offer.trial.serviceTime),
      money: money(currency, later === '-' ? salePrice : later, formatPricePeriod(serviceTime)),
      content: t('renew.cancelTitle'),
    })
    return (
      <MarkedText
        // Remove the tags around the number of days and the cancellation note, so that only the price is highlighted.
        text={text.replace(/<\/?[02]>/g, '')}
        markColor={markColor ?? c10}
        markStyle={styles.price}
        size={13}
        color={c40}
        style={[styles.note, style]}
      />
    )
  }
  return <DeductionCycleExplain goods={{...offer, salePrice: later}} now={withTax(price.displayPrice)} style={style} />
}

const styles = StyleSheet.create({
  note: {marginBottom: 10, lineHeight: 18},
  price: {fontWeight: 'bold'},
})
