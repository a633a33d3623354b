import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {PlanCheckbox} from '../../look/PlanCheckbox'
import {TermsSheet} from './TermsSheet'
import type {Terms} from './useTerms'

interface TermsAgreementProps {
  terms: Terms
  linkText?: string
  /** Color of the checkbox and the link. */
  color?: string | undefined
  style?: StyleProp<ViewStyle>
}

const sheetIds = {
  terms: 'VasPayment_modalCheck_5c762b',
  confirm: 'VasPayment_modalConfrim_19c894',
  cancel: 'VasPayment_modalCancel_9552c8',
}

/** Checkbox for accepting the terms, and the sheet that asks for consent when the user pays without checking it. */
export function TermsAgreement({terms, linkText = t('buy.cloudService'), color, style}: TermsAgreementProps) {
  const {c10, c40} = usePluginTheme().colors
  const accent = color ?? c10
  return (
    <View style={[styles.row, style]}>
      <PlanCheckbox
        checked={terms.isAgreed}
        onChange={terms.toggle}
        size={15}
        label={`${t('buy.agreement')} ${linkText}`}
        checkedColor={accent}
        unCheckColor={accent}
        elementId="VasPayment_term_1eeb5a"
      />
      <View style={styles.texts}>
        {/* Hidden from screen readers, as the checkbox has the same label and action. */}
        <TouchableView
          aria-hidden
          throttle={false}
          elementId="vipStrategyPay_term_1eeb5a"
          style={styles.text}
          onPress={terms.toggle}
        >
          <AppText size={11} color={c40}>
            {t('buy.agreement')}{' '}
          </AppText>
        </TouchableView>
        <TouchableView elementId="vipStrategyPay_termCheck_2d05df" style={styles.text} onPress={terms.open}>
          <AppText size={11} color={accent}>
            {linkText}
          </AppText>
        </TouchableView>
      </View>
      <TermsSheet terms={terms} linkText={linkText} elementIds={sheetIds} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, paddingVertical: 8},
  texts: {flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap'},
  text: {flexShrink: 1},
})
