import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {money} from '@app/services/base/money'
import type {AppTextProps} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {formatPricePeriod} from '../../common/plans/periodTexts'
import {DeductionCycleExplain} from '../../common/prices/DeductionCycleExplain'
import {MarkedText} from '../../common/prices/MarkedText'
import {toDays} from '../../core/goods/durations'
import type {Trial} from '../../core/goods/parseTrial'
import type {Amount} from '../../core/types'
import {isTrial, type Offer} from '../types'

interface NoteProps {
  /** Color of the price that is charged after the free period. */
  markColor?: string | undefined
  style?: AppTextProps['style']
}

interface OfferNoteProps extends NoteProps {
  offer: Offer
  /** Returns a price including tax, or "-" while the tax is unknown. */
  withTax?(price: Amount): Amount
}

const keepPrice = (price: Amount) => price

/**
 * Note on how long an offer is free or discounted and what it costs afterwards. Renders nothing if there is nothing to
 * explain.
 */
export function OfferNote({offer, markColor, withTax = keepPrice, style}: OfferNoteProps) {
  const laterPrice = withTax(offer.salePrice)
  if (isTrial(offer)) {
    // While the tax is unknown, show the price without it.
    const isTaxUnknown = laterPrice === '-'
    const shownPrice = isTaxUnknown ? offer.salePrice : laterPrice
    return <TrialNote offer={offer} laterPrice={shownPrice} markColor={markColor} style={style} />
  }
  // While the tax is unknown, both prices are "-", so the note only says that the plan renews.
  const currentPrice = withTax(offer.price.displayPrice)
  return <DeductionCycleExplain goods={{...offer, salePrice: laterPrice}} now={currentPrice} style={style} />
}

interface TrialNoteProps extends NoteProps {
  offer: Trial
  /** Price charged after the free period. */
  laterPrice: Amount
}

function TrialNote({offer, laterPrice, markColor, style}: TrialNoteProps) {
  const {c10, c40} = usePluginTheme().colors
  const text = t('freeStrategy.pay.text', {
    day: toDays(offer.trial.serviceTime),
    money: money(offer.currency, laterPrice, formatPricePeriod(offer.serviceTime)),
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

const styles = StyleSheet.create({
  note: {marginBottom: 10, lineHeight: 18},
  price: {fontWeight: 'bold'},
})
