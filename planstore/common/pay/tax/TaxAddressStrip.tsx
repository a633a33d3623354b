import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {IconCommonIconNextarrow} from '@app/services/ui/icons/glyphs'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {StyleSheet} from 'react-native'
import {ConfirmModal} from '../../look/ConfirmModal'
import {TaxAddressSheet} from './TaxAddressSheet'
import {countryName, OTHER_COUNTRY, type TaxAddress} from './taxAddress'
import type {BuyEnterTax} from './useBuyEnterTax'

const warningColors = {text: '#F18D00', ground: '#FFF1DE'}

/**
 * Strip with the billing address of users who owe sales tax. A tap opens the address form. Users who try to pay without
 * an address get a reminder.
 */
export function TaxAddressStrip({tax, isInModal}: {tax: BuyEnterTax; isInModal: boolean}) {
  const {isRTL} = usePluginTheme()
  const {isDue, taxedAddress, sheet} = tax.state
  if (!isDue) return null
  return (
    <>
      <TouchableView
        testID="taxAddress"
        onPress={tax.openAddressSheet}
        style={[styles.strip, isInModal && styles.inModal]}
      >
        <AppText size={12} color={warningColors.text} numberOfLines={2} style={styles.text}>
          {formatShortAddress(taxedAddress)}
        </AppText>
        <IconCommonIconNextarrow size={12} color={warningColors.text} style={isRTL && styles.mirrored} />
      </TouchableView>
      <TaxAddressSheet tax={tax} />
      <ConfirmModal
        visible={sheet === 'reminder'}
        title={t('commont.tip.text')}
        content={t('service_subscribe_tax_not_fill_popup')}
        cancelText={t('button.cancel')}
        conFirmText={t('button.ok')}
        onCancel={tax.closeSheet}
        onConfrim={tax.openAddressSheet}
      />
    </>
  )
}

/** Returns the text for the strip, which asks for the address if there is none. */
function formatShortAddress({streetAddress, country}: TaxAddress): string {
  if (streetAddress) return streetAddress
  if (country === OTHER_COUNTRY) return countryName(OTHER_COUNTRY)
  return t('service_subscribe_tax_fill_tips')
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
    backgroundColor: warningColors.ground,
  },
  inModal: {marginTop: 5, marginBottom: 10, borderRadius: 15},
  text: {flex: 1},
  mirrored: {transform: [{scaleX: -1}]},
})
