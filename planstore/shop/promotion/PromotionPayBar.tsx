import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {AppText} from '@app/ui/AppText'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {PayBar} from '../../common/pay/bar/PayBar'
import {notePaymentError} from '../../common/pay/notePaymentError'
import type {OnSale} from '../../common/pay/order/isStillSold'
import type {usePurchase} from '../../common/pay/order/usePurchase'
import {planPayClick} from '../../common/pay/planPayClick'
import {DeductionCycleExplain} from '../../common/prices/DeductionCycleExplain'
import {laterCharges} from '../../common/prices/laterCharges'
import {WithTheme} from '../../core/grades/WithTheme'
import {usePlanTracking} from '../../core/track/usePlanTracking'
import type {PlanChoice} from './usePlanChoice'

interface PromotionPayBarProps {
  choice: PlanChoice
  activityCode: string
  onSale: OnSale
  purchase: ReturnType<typeof usePurchase>
  /** Nothing is bought without a camera. */
  pickCameras(): void
  style?: StyleProp<ViewStyle>
}

const screen = 'vPromotionLanding'

/** The price of a promotion's plan, and the ways to pay it. */
export function PromotionPayBar({choice, activityCode, onSale, purchase, pickCameras, style}: PromotionPayBarProps) {
  const {goods, cameras, grade} = choice
  const {colors} = usePluginTheme()
  const {sendPayClick} = usePlanTracking()
  const [first, ...others] = cameras
  const {deviceId, channelId, productId} = (!others.length && first) || {}
  return (
    <PayBar
      isInModal
      style={style}
      color={WithTheme(grade).goodsSelect}
      errorTrackInfo={{v_screen_name: screen}}
      goods={goods}
      onSale={onSale}
      price={
        goods && {
          finalPrice: goods.price.displayPrice,
          liningPrice: goods.price.strikethroughPrice,
          curSymbol: goods.currency,
        }
      }
      onPress={payType => {
        if (!goods) return
        const {displayPrice: amount} = goods.price
        const device = {deviceId, channelId, productId}
        const more = {v_loading_page_id: activityCode}
        sendPayClick(planPayClick({goods, payType, amount, devices: cameras, device, screen: 'vPromotion', more}))
      }}
      beforePay={() => {
        if (cameras.length) return true
        pickCameras()
        notePaymentError(screen, 'payment_click', 'payment_click_deviceSelect')
        return false
      }}
      confirmPay={(payAppId, extendProps, tapped) => {
        if (!goods || !first) return
        void purchase({
          ...tapped,
          payAppId,
          goods,
          order: {deviceList: [...cameras], otherInfo: {activityCode}, extendProps},
          from: 'promotion',
          returnTo: {deviceId: first.deviceId, channelId: first.channelId, productId: first.productId},
          screen,
        })
      }}
    >
      {goods && laterCharges({goods}) ? (
        <DeductionCycleExplain goods={goods} />
      ) : (
        goods?.renewFlag === 'renew' && (
          <AppText size={12} color={colors.c41} style={styles.renews}>
            {t('good.renewInfo')}
          </AppText>
        )
      )}
    </PayBar>
  )
}

const styles = StyleSheet.create({renews: {marginBottom: 13}})
