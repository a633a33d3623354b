import type {ProjectType} from '@app/payment/core/types'
import {t} from '@app/runtime/i18n/t'
import {useFocusedRaceGuard} from '@app/runtime/screen/useFocusedRaceGuard'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {protectModuleConfig} from '../../../core/settings/config'
import {isOEM} from '../../../core/settings/editionSwitches'
import {anyServiceTracking} from '../../../core/track/anyServiceTracking'
import {PayTypeButtons} from '../methods/PayTypeButtons'
import {usePayTypes} from '../methods/usePayTypes'
import type {CurrentOffers, TappedOffer} from '../order/isOfferStillValid'
import {reportPaymentError} from '../reportPaymentError'
import {TermsAgreement} from '../terms/TermsAgreement'
import {type Terms, type TermsCallbacks, useTerms} from '../terms/useTerms'

export interface PayTypeListProps extends TermsCallbacks {
  confirmPay(payAppId: string): void
  /** Called before the user is asked to accept the terms. If it returns false, the payment doesn't start. */
  payCheck?(payAppId: string): boolean | Promise<boolean>
  onPress?: ((payAppId: string) => void) | undefined
  /** Set if the page renders the terms itself, in another place. */
  terms?: Terms | undefined
  /** Offer that the payment buttons buy. The terms sheet closes if the page no longer sells it at the same price. */
  offer?: TappedOffer | undefined
  currentOffers?: CurrentOffers | undefined
  errorTrackInfo: {v_screen_name: string}
  projectType?: ProjectType
  termsColor?: string | undefined
  style?: StyleProp<ViewStyle>
  /** Rendered above the buttons. */
  children?: ReactNode
}

/** Buttons for all payment methods, and the terms that the user has to accept first. */
export function PayTypeList({
  confirmPay,
  payCheck,
  onPress,
  terms: pageTerms,
  termsCheckCallback,
  termsConfirmCallback,
  termsCancelCallback,
  termsColor,
  offer,
  currentOffers,
  errorTrackInfo,
  projectType,
  style,
  children,
}: PayTypeListProps) {
  const screen = errorTrackInfo.v_screen_name
  const payTypes = usePayTypes(screen)
  const startPress = useFocusedRaceGuard()
  const ownTerms = useTerms({
    currentOffers,
    termsConfirmCallback,
    termsCancelCallback,
    termsCheckCallback() {
      termsCheckCallback?.()
      // Opening the terms sheet is logged as an error, because the user hasn't accepted the terms yet.
      reportPaymentError(screen, 'payment_click', 'payment_click_protocol')
    },
  })
  const terms = pageTerms ?? ownTerms
  useOnMount(() => {
    if (isOEM) return
    const {v_service_type: chargeType} = protectModuleConfig
    anyServiceTracking.sendCommonEventLog({eventId: 'v_purchase_entry_page_view', chargeType})
  })

  /** Runs the checks, then starts the payment with the props from the time of the tap. */
  async function press(payAppId: string) {
    const isNewestPress = startPress()
    onPress?.(payAppId)
    if (payCheck && !(await payCheck(payAppId))) return
    // Buy nothing if the user has left the screen or tapped again in the meantime.
    if (!isNewestPress()) return
    if (await terms.accepted(offer)) confirmPay(payAppId)
  }

  return (
    <View style={style}>
      {children}
      <PayTypeButtons
        payTypes={payTypes}
        projectType={projectType}
        getElementId={payAppId => `VasPayment_by${payAppId}_1a2ddf`}
        onPress={payAppId => void press(payAppId)}
      />
      {!pageTerms && (
        <TermsAgreement terms={ownTerms} linkText={t('cloud_service_terms')} color={termsColor} style={styles.terms} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({terms: {marginTop: 2}})
