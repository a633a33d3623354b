import {t} from '@app/runtime/i18n/t'
import type {ColorTokens} from '@app/runtime/theme/getColors'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Popup} from '@app/services/ui/Popup'
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import {PayBar, type PayBarProps} from '../../common/pay/bar/PayBar'
import {TermsAgreement} from '../../common/pay/terms/TermsAgreement'
import type {Terms} from '../../common/pay/terms/useTerms'
import {findByGrade, type Grade, isSameGrade} from '../../core/grades/grades'
import type {Benefit} from '../../core/records/parseBenefits'
import {FreeStrategyCard} from '../cards/FreeStrategyCard'
import {OfferNote} from '../offers/OfferNote'
import {isTrial, type Offer} from '../types'
import {PlanBenefits} from './PlanBenefits'
import {getAmountDue, getOfferPriceTag} from './trialPage'

interface PayPopupProps extends Pick<PayBarProps, 'confirmPay' | 'onPress'> {
  /** State of the terms agreement, held by the screen because the popup unmounts while the user reads the terms. */
  terms: Terms
  offer: Offer
  /** Benefits of the offer's grade. */
  rights: readonly Benefit[]
  visible: boolean
  onClose(): void
  screen: string
}

/** Popup that shows what the offer costs now and later, and starts the payment. */
export function PayPopup({offer, rights, visible, onClose, screen, terms, ...payment}: PayPopupProps) {
  const {colors} = usePluginTheme()
  const {width, height} = useWindowDimensions()
  const color = colors[findByGrade(gradeColors, offer.grade) ?? 'c10']
  const {currency, price, serviceTime, grade} = offer
  const isPromotion = !isTrial(offer)
  const now = getAmountDue(offer)
  // The original price may equal the current one, so strike it through only if there is a discount.
  const struck = isPromotion ? price.discountMoney && price.strikethroughPrice : offer.salePrice
  const begins = isTrial(offer) ? offer.trial.level : grade
  return (
    <Popup
      visible={visible}
      title={t(isPromotion ? 'service_activate_package_title' : 'cloudStorageDetail.payTitle')}
      onClose={onClose}
      style={styles.sheet}
    >
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        style={[styles.scroll, {maxHeight: Math.min(372, height * 0.4)}]}
        contentContainerStyle={styles.content}
      >
        <FreeStrategyCard
          type="goods"
          containerWidth={width - 20}
          strategy={{
            level: grade,
            serviceTime,
            renewFlag: offer.renewFlag === 'renew',
            showAvailableDays: offer.renewFlag !== 'renew',
            showPrice: now,
            liningPrice: struck,
            curName: offer.curName,
            curSymbol: offer.curSymbol,
          }}
        />
        {!isSameGrade(begins, grade) && <PlanBenefits rights={rights} grade={grade} />}
      </ScrollView>
      <View style={[styles.divider, {borderColor: colors.c64}]} />
      <PayBar
        {...payment}
        terms={terms}
        isInModal
        goods={offer}
        tag={getOfferPriceTag(offer)}
        color={color}
        price={{finalPrice: now, curSymbol: currency, ...(isPromotion && {liningPrice: struck})}}
        errorTrackInfo={{v_screen_name: screen}}
      >
        {withTax => <OfferNote offer={offer} markColor={color} withTax={withTax} />}
      </PayBar>
      <TermsAgreement terms={terms} linkText={t('cloud_service_terms')} color={color} style={styles.terms} />
    </Popup>
  )
}

const gradeColors: Record<Grade, keyof ColorTokens> = {
  basic: 'c203',
  plus: 'c204',
  starter: 'c211',
  entry: 'c202',
  pro: 'c205',
}

const styles = StyleSheet.create({
  // Tall enough to keep the card visible above the payment details on a small phone.
  sheet: {maxHeight: '92%', marginBottom: 12, paddingBottom: 10},
  // Extra room, so that the scroll view doesn't clip the card's corner badge and shadow.
  scroll: {flexGrow: 0, flexShrink: 1, marginTop: -8, marginHorizontal: -8},
  content: {paddingTop: 8, paddingHorizontal: 8},
  terms: {marginTop: 2},
  divider: {marginVertical: 10, borderTopWidth: 1, borderStyle: 'dashed'},
})
