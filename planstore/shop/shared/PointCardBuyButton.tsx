/*
 * Puts a notice between a button and an external page: pressing the button only shows the modal,
 * and confirming the modal closes it and opens the URL. The charge type from the goods context and
 * the screen name form the prefix of both element IDs, so the component must be rendered inside an
 * EntryProvider.
 */
import {t} from '@app/runtime/i18n/t'
import {Button} from '@app/services/ui/Button'
import {SimpleModal} from '@app/services/ui/SimpleModal'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {openWebContainer} from '../../core/bridge'
import {reportGoodsError} from '../../core/goods/reportGoodsError'
import {useGoodsContext} from './useGoodsContext'

/** Button that opens another company's shop for plan vouchers, after notifying the user. */
export function PointCardBuyButton({skipUrl, screenName}: {skipUrl: string; screenName: string}) {
  const {bottom} = useSafeAreaInsets()
  const {chargeType} = useGoodsContext()
  const [isNoticeVisible, setNoticeVisible] = useState(false)
  const elementIdPrefix = `${chargeType}_${screenName}`

  function openVoucherShop() {
    // Closes the notice without waiting for the page, so it is gone even if opening fails. A
    // failure is only reported, and the user can press the button again.
    setNoticeVisible(false)
    openWebContainer({url: skipUrl}).catch(failure =>
      reportGoodsError('Failed to open Russia voucher purchase page', 'PointCardBuyButton', failure, {skipUrl}),
    )
  }
  return (
    <View style={[styles.container, {paddingBottom: bottom + 50}]}>
      <Button
        width="100%"
        elementId={`${elementIdPrefix}_PointCardBuyButton_5dae84`}
        onPress={() => setNoticeVisible(true)}
      >
        {t('vasGoods:service_ruonly_buy_voucher_card')}
      </Button>
      <SimpleModal
        visible={isNoticeVisible}
        title={t('vasGoods:commont.tip.text')}
        content={t('vasGoods:service_ruonly_buy_voucher_card_popup')}
        buttons={{
          confirm: t('vasGoods:alert.confirmText'),
          confirmElementId: `${elementIdPrefix}_pointCardBuyModal_8936c5`,
        }}
        onConfirm={openVoucherShop}
      />
    </View>
  )
}

const styles = StyleSheet.create({container: {paddingHorizontal: 38}})
