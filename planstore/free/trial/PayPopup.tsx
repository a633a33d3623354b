import {t} from '@app/runtime/i18n/t'
import type {ColorTokens} from '@app/runtime/theme/getColors'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Popup} from '@app/services/ui/Popup'
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import {PayBar, type PayBarProps} from '../../common/pay/bar/PayBar'
import {TermsAgreement} from '../../common/pay/terms/TermsAgreement'
import type {Terms} from '../../common/pay/terms/useTerms'
import {findByGrade, type Grade, isSameGrade} from '../../core/grades/grades'
import type {Amount} from '../../core/types'
import {FreeStrategyCard} from '../cards/FreeStrategyCard'
import {OfferNote} from '../offers/OfferNote'
import {isTrial, type Offer} from '../types'
import {PlanBenefits} from './PlanBenefits'
import {getAmountDue, getOfferPriceTag} from './trialPage'

interface PayPopupProps extends Pick<PayBarProps, 'confirmPay' | 'onPress'> {
  /** State of the terms agreement, held by the screen because the popup unmounts while the user reads the terms. */
  terms: Terms
  offer: Offer
  visible: boolean
  onClose(): void
  screen: string
}

/** Popup that shows what the offer costs now and later, and starts the payment. */
export function PayPopup({offer, visible, onClose, screen, terms, confirmPay, onPress}: PayPopupProps) {
  const {colors} = usePluginTheme()
  const {width, height} = useWindowDimensions()
  const gradeColor = colors[findByGrade(gradeColors, offer.grade) ?? 'c10']
  const {serviceTime, grade, renewFlag} = offer
  const isPromotion = !isTrial(offer)
  const amountDue = getAmountDue(offer)
  const crossedOutPrice = getCrossedOutPrice(offer)
  // In this case, the popup lists the benefits of the paid plan, as those of the free period differ.
  const startsWithOtherGrade = isTrial(offer) && !isSameGrade(offer.trial.level, grade)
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
            renewFlag: renewFlag === 'renew',
            showAvailableDays: renewFlag !== 'renew',
            showPrice: amountDue,
            liningPrice: crossedOutPrice,
            curName: offer.curName,
            curSymbol: offer.curSymbol,
          }}
        />
        {startsWithOtherGrade && <PlanBenefits grade={grade} />}
      </ScrollView>
      <View style={[styles.divider, {borderColor: colors.c64}]} />
      <PayBar
        confirmPay={confirmPay}
        onPress={onPress}
        terms={terms}
        isInModal
        offer={{goods: offer, tag: getOfferPriceTag(offer)}}
        color={gradeColor}
        price={{
          finalPrice: amountDue,
          // The card above formats the currency itself, but the pay bar expects it as displayed, such as "US$".
          curSymbol: offer.currency,
          // What a trial costs later is in the note below.
          liningPrice: isPromotion ? crossedOutPrice : undefined,
        }}
        errorTrackInfo={{v_screen_name: screen}}
      >
        {withTax => <OfferNote offer={offer} markColor={gradeColor} withTax={withTax} />}
      </PayBar>
      <TermsAgreement terms={terms} linkText={t('cloud_service_terms')} color={gradeColor} style={styles.terms} />
    </Popup>
  )
}

function getCrossedOutPrice(offer: Offer): Amount | undefined {
  if (isTrial(offer)) return offer.salePrice
  // Without a discount, the original price may equal the current one.
  const {discountMoney, strikethroughPrice} = offer.price
  return discountMoney ? strikethroughPrice : undefined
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
