import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {IconCommonIconNextarrow} from '@app/services/ui/icons/glyphs'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {ConfirmModal} from '../../look/ConfirmModal'
import {TaxAddressSheet} from './TaxAddressSheet'
import {countryName, ELSEWHERE} from './taxAddress'
import type {BuyEnterTax} from './useBuyEnterTax'

const attention = {text: '#F18D00', ground: '#FFF1DE'}

/**
 * Strip that shows the billing address to users who owe sales tax and opens its form. Also reminds them if they pay
 * without an address.
 */
export function TaxAddressStrip({tax, isInModal}: {tax: BuyEnterTax; isInModal: boolean}) {
  const {isRTL} = usePluginTheme()
  const {isDue, rated, sheet} = tax.state
  if (!isDue) return null
  const elsewhere = rated.country === ELSEWHERE && countryName(ELSEWHERE)
  return (
    <>
      <TouchableView
        testID="taxAddress"
        onPress={() => tax.openSheet('address')}
        style={[styles.strip, isInModal && styles.inModal]}
      >
        <AppText size={12} color={attention.text} numberOfLines={2} style={styles.text}>
          {rated.streetAddress || elsewhere || t('service_subscribe_tax_fill_tips')}
        </AppText>
        <IconCommonIconNextarrow size={12} color={attention.text} style={isRTL && styles.mirrored} />
      </TouchableView>
      <TaxAddressSheet tax={tax} />
      <ConfirmModal
        visible={sheet === 'reminder'}
        title={t('commont.tip.text')}
        content={t('service_subscribe_tax_not_fill_popup')}
        cancelText={t('button.cancel')}
        conFirmText={t('button.ok')}
        onCancel={() => tax.openSheet(undefined)}
        onConfrim={() => tax.openSheet('address')}
      />
    </>
  )
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 36,
    paddingHorizontal: 20,
    paddingVertical: 8,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    backgroundColor: attention.ground,
  },
  inModal: {marginTop: 5, marginBottom: 10, borderRadius: 15},
  text: {flex: 1},
  mirrored: {transform: [{scaleX: -1}]},
})
