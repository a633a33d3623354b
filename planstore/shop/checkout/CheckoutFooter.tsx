import {t} from '@app/runtime/i18n/t'
import {useOnMount} from '@app/runtime/screen/useOnMount'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Button} from '@app/services/ui/Button'
import {FastImage} from '@app/services/ui/FastImage'
import {AppText} from '@app/ui/AppText'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {PayTypeButtons} from '../../common/pay/methods/PayTypeButtons'
import {usePayTypes} from '../../common/pay/methods/usePayTypes'
import {TermsSheet} from '../../common/pay/terms/TermsSheet'
import {DeductionCycleExplain} from '../../common/prices/DeductionCycleExplain'
import {deductionTextStyle} from '../../common/prices/DeductionText'
import {getGoodsImage} from '../../core/goods/getGoodsImage'
import {PayType} from '../../core/goods/types'
import {useGoodsContext} from '../shared/useGoodsContext'
import {useGoodsTracking} from '../shared/useGoodsTracking'
import {CheckoutPriceLine} from './CheckoutPriceLine'
import {ShakeAgreement} from './ShakeAgreement'
import type {CheckoutOptions, useCheckout} from './useCheckout'

export interface CheckoutFooterStyle {
  themeMode?: 'light' | 'dark'
  themeColor?: string
  insetColor?: string
  hideShadow?: boolean
  containerStyle?: StyleProp<ViewStyle>
}

interface CheckoutFooterProps extends Pick<CheckoutOptions, 'buyInfo' | 'disabled' | 'entryInfo'> {
  /** Kept by the parent, because a sheet unmounts this footer while the user reads the terms. */
  checkout: ReturnType<typeof useCheckout>
  style?: CheckoutFooterStyle | undefined
}

/**
 * Price of the selected offer, with the buttons to pay for it and the terms. Empty if there is nothing to buy.
 * Upgrades, promotions and free trials use `PayBar` instead.
 */
export function CheckoutFooter({checkout, buyInfo, disabled, entryInfo, style = {}}: CheckoutFooterProps) {
  const {colors} = usePluginTheme()
  const {bottom} = useSafeAreaInsets()
  const {chargeType} = useGoodsContext()
  const {screenName} = entryInfo
  const tracking = useGoodsTracking(entryInfo)
  const payTypes = usePayTypes(screenName, entryInfo)
  const {themeMode = 'light', themeColor, insetColor, hideShadow, containerStyle} = style
  const isDark = themeMode === 'dark'
  const {terms} = checkout
  const idPrefix = `${chargeType}_${screenName}BuyEnter_`

  useOnMount(() => tracking.sendPayTypeRender())

  return (
    <>
      {buyInfo.buyType !== '' && (
        <View
          style={[
            styles.bar,
            styles.corners,
            {paddingBottom: Math.max(bottom + 15, 30), backgroundColor: isDark ? colors.c111 : colors.c43},
            !hideShadow && !isDark && styles.shadow,
            containerStyle,
          ]}
        >
          {isDark && (
            <FastImage
              source={getGoodsImage('darkModeBuyButtonBkg')}
              resizeMode="stretch"
              style={[StyleSheet.absoluteFill, styles.corners]}
            />
          )}
          <CheckoutPriceLine buyInfo={buyInfo} isDark={isDark} themeColor={themeColor} />
          {buyInfo.buyType === 'downgrade' ? (
            <DowngradeButton
              disabled={disabled}
              elementId={`${idPrefix}submitModify_82d95c`}
              onPress={checkout.downgrade}
            />
          ) : (
            <>
              {!disabled && <PaymentNote buyInfo={buyInfo} isDark={isDark} themeColor={themeColor} />}
              <View style={styles.payTypes}>
                <PayTypeButtons
                  payTypes={payTypes}
                  disabled={disabled}
                  themeMode={themeMode}
                  getElementId={payAppId => `${idPrefix}${payAppId}_baf469`}
                  onPress={checkout.pay}
                />
                {payTypes.data?.includes(PayType.APPLE_PAY) && (
                  <AppText
                    size={13}
                    color={isDark ? colors.c113 : colors.c41}
                    elementId={`${idPrefix}restoreBuy_42726e`}
                    onPress={checkout.restore}
                    style={[styles.restoreLine, styles.link]}
                  >
                    {t('vasGoods:service_restore_purchase')}
                  </AppText>
                )}
                {/* Blank line in place of the link, so that the price doesn't move when the link appears. */}
                {!payTypes.data && payTypes.isAppStoreLikely && (
                  <AppText aria-hidden size={13} style={styles.restoreLine}>
                    {' '}
                  </AppText>
                )}
              </View>
            </>
          )}
          <ShakeAgreement
            isDark={isDark}
            themeColor={themeColor}
            insetColor={insetColor}
            terms={terms}
            screenName={screenName}
            disabled={disabled}
          />
        </View>
      )}
      <TermsSheet
        terms={terms}
        elementIds={{
          terms: `${chargeType}_UserServiceModal_toTerms_c01ef8`,
          confirm: `${chargeType}_UserServiceModal_confirmToPay_80e406`,
          cancel: `${chargeType}_UserServiceModal_cancel_76e2ba`,
        }}
      />
    </>
  )
}

interface DowngradeButtonProps {
  disabled: boolean | undefined
  elementId: string
  onPress(): void
}

/** Button that changes to a cheaper plan without a payment, below a note about when the new plan starts. */
function DowngradeButton({disabled = false, elementId, onPress}: DowngradeButtonProps) {
  const {colors} = usePluginTheme()
  return (
    <>
      {!disabled && (
        <AppText size={11} color={colors.c40} style={deductionTextStyle}>
          {t('vasGoods:service_modify_plan_downgrade_txt')}
        </AppText>
      )}
      <Button
        type="ghost"
        disabled={disabled}
        elementId={elementId}
        customButtonTextStyle={styles.submit}
        onPress={onPress}
      >
        {t('vasGoods:homepage_wenjuandiaocha_submit')}
      </Button>
    </>
  )
}

interface PaymentNoteProps extends Pick<CheckoutOptions, 'buyInfo'> {
  isDark: boolean
  themeColor: string | undefined
}

/** Note about what is charged now and what later. */
function PaymentNote({buyInfo, isDark, themeColor}: PaymentNoteProps) {
  const {colors} = usePluginTheme()
  const {goods, buyType, priceInfo, iosGradeModifyType} = buyInfo
  if (!goods) return null
  const mustCancelOldPlan = iosGradeModifyType === 'differ'
  return (
    <DeductionCycleExplain
      goods={goods}
      now={priceInfo.finalPrice}
      isUpgrade={buyType === 'upgrade'}
      color={isDark ? colors.c113 : colors.c40}
      markColor={isDark ? colors.c113 : (themeColor ?? colors.c10)}
      renewal={mustCancelOldPlan ? t('service_upgrade_page_ios_tips') : undefined}
    />
  )
}

const styles = StyleSheet.create({
  bar: {paddingTop: 14, paddingHorizontal: 25, gap: 8},
  corners: {borderTopLeftRadius: 15, borderTopRightRadius: 15},
  shadow: {boxShadow: '0 -2px 10px rgba(0, 0, 0, 0.08)'},
  submit: {fontWeight: 'bold'},
  payTypes: {marginTop: 4},
  restoreLine: {paddingVertical: 4},
  link: {textAlign: 'center', textDecorationLine: 'underline'},
})
