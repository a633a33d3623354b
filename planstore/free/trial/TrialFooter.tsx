import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {money} from '@app/services/base/money'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {BottomBar} from '../../common/look/BottomBar'
import {ThemedButton} from '../../common/look/ThemedButton'
import {TermsAgreement} from '../../common/pay/terms/TermsAgreement'
import type {Terms} from '../../common/pay/terms/useTerms'
import {formatPricePeriod} from '../../common/plans/periodTexts'
import {protectModuleConfig} from '../../core/settings/config'
import {OfferNote} from '../offers/OfferNote'
import {isTrial, type Offer} from '../types'

interface TrialFooterProps {
  /** The selected offer. Undefined if there is only a non-renewing free plan. */
  offer: Offer | undefined
  terms: Terms
  onPress(): void
}

/** Footer with the price charged later, the main button and the terms. */
export function TrialFooter({offer, terms, onPress}: TrialFooterProps) {
  const {c10, c43} = usePluginTheme().colors
  // There is no payment popup for the App Store, so the footer shows the price note and the terms instead.
  const isPaidInAppStore = protectModuleConfig.supportApplePromotion
  return (
    <BottomBar shadow needLinear={false} style={[styles.bar, {backgroundColor: c43}]}>
      {offer && <PriceNote offer={offer} isPaidInAppStore={isPaidInAppStore} />}
      <ThemedButton elementId="vipStrategyFreeStrategy_activate_8f388a" onPress={onPress}>
        {t(offer ? 'mobile_common_go_on' : 'service.action.activate')}
      </ThemedButton>
      {offer && isPaidInAppStore ? (
        <TermsAgreement terms={terms} />
      ) : (
        <AppText
          size={13}
          color={c10}
          hitSlop={8}
          elementId="vipStrategyFreeStrategy_service_6cbf5b"
          onPress={terms.open}
          style={styles.centered}
        >
          {t('cloud_service_terms')}
        </AppText>
      )}
    </BottomBar>
  )
}

function PriceNote({offer, isPaidInAppStore}: {offer: Offer; isPaidInAppStore: boolean}) {
  const {c41} = usePluginTheme().colors
  if (isPaidInAppStore) return <OfferNote offer={offer} style={styles.centered} />
  if (!isTrial(offer)) return null
  const laterPrice = money(offer.currency, offer.salePrice, formatPricePeriod(offer.serviceTime))
  return (
    <AppText size={12} color={c41} style={[styles.centered, styles.later]}>
      {t('service_free_trial_acquire_first_month_free_tips', {param0: laterPrice})}
    </AppText>
  )
}

const styles = StyleSheet.create({
  bar: {gap: 10, paddingTop: 15, borderTopLeftRadius: 15, borderTopRightRadius: 15},
  later: {lineHeight: 17},
  centered: {textAlign: 'center'},
})
