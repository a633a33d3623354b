import {edition} from '@app/runtime/edition'
import {useLoad} from '@app/runtime/screen/useLoad'
import {type ReactNode, useEffect} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {businessText} from '../../../core/businessText'
import {protectModuleConfig} from '../../../core/config'
import {isOEM} from '../../../core/editionSwitches'
import {PayType} from '../../../core/goods/types'
import {businessTracking} from '../../../core/track/businessTracking'
import {PayTypeButton} from '../../checkout/PayTypeButton'
import {notePaymentError} from '../notePaymentError'
import {knownPayTypes, loadPayTypes} from './loadPayTypes'
import {TermsAgreement} from './TermsAgreement'
import {type TermsCallbacks, useTerms} from './useTerms'

export interface PayTypeListProps extends TermsCallbacks {
  confirmPay(payAppId: string): void
  /** Asked before the terms; false ends the press. */
  payCheck?(payAppId: string): boolean | Promise<boolean>
  onPress?: ((payAppId: string) => void) | undefined
  errorTrackInfo: {v_screen_name: string}
  termsColor?: string | undefined
  style?: StyleProp<ViewStyle>
  /** Above the buttons. */
  children?: ReactNode
}

const offered: readonly string[] = Object.values(PayType)

/** A button for each way to pay, and the terms that the user accepts first. */
export function PayTypeList({confirmPay, payCheck, onPress, errorTrackInfo, ...props}: PayTypeListProps) {
  const {v_screen_name} = errorTrackInfo
  const {termsCheckCallback, termsConfirmCallback, termsCancelCallback, termsColor, style, children} = props
  const payTypes = useLoad({load: () => loadPayTypes(v_screen_name), cached: knownPayTypes()}).data ?? []
  const terms = useTerms({
    termsConfirmCallback,
    termsCancelCallback,
    termsCheckCallback() {
      termsCheckCallback?.()
      notePaymentError(v_screen_name, 'payment_click', 'payment_click_protocol')
    },
  })
  useEffect(() => {
    if (isOEM || edition.projectType !== 'Base') return
    const {v_service_type: chargeType} = protectModuleConfig
    businessTracking.sendCommonEventLog({eventId: 'v_purchase_entry_page_view', chargeType})
  }, [])

  async function press(payAppId: string) {
    onPress?.(payAppId)
    if (payCheck && !(await payCheck(payAppId))) return
    terms.check(() => confirmPay(payAppId))
  }

  return (
    <View style={style}>
      {children}
      {payTypes
        .filter(payAppId => offered.includes(payAppId))
        .map(payAppId => (
          <PayTypeButton
            key={payAppId}
            payAppId={payAppId}
            elementId={`VasPayment_by${payAppId}_1a2ddf`}
            onPress={() => press(payAppId)}
          />
        ))}
      <TermsAgreement
        terms={terms}
        linkText={businessText('cloud_service_terms')}
        color={termsColor}
        style={styles.terms}
      />
    </View>
  )
}

const styles = StyleSheet.create({terms: {marginTop: 2}})
