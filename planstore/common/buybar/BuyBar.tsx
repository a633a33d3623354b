import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {type LayoutChangeEvent, StyleSheet, View} from 'react-native'
import {useApp} from '../../core/appModel'
import {getImage} from '../../core/images/getImage'
import {BottomBar} from '../look/BottomBar'
import {ThemedButton} from '../look/ThemedButton'
import {CheapPriceCorner} from './CheapPriceCorner'
import {type DailyPricedOffer, dailyPrice} from './dailyPrice'

export interface BuyBarProps {
  /** Button for redeeming a gift card or point card. Not shown if they aren't offered on this phone. */
  gift?: {elementId?: string; onPress(): void}
  buy?: {
    label?: string
    /** Background color. */
    color?: string
    textColor?: string
    elementId?: string
    onPress(): void
  }
  /** Cheapest offer, whose daily price is shown at the upper corner of the buy button. */
  cheapest?: DailyPricedOffer | undefined
  /** Minimum height of the bar, including the bottom safe area. */
  height?: number
  shadow?: boolean
  onLayout?(event: LayoutChangeEvent): void
}

/** Footer of screens that sell plans, with a gift card button and a buy button. Renders nothing if both are missing. */
export function BuyBar({gift, buy, cheapest, height, shadow = true, onLayout}: BuyBarProps) {
  const {colors} = usePluginTheme()
  const areGiftCardsOffered = useApp(app => app.enabledPointCard)
  const areGiftCardsUnknown = areGiftCardsOffered === undefined
  const hasGiftButton = gift && areGiftCardsOffered !== false
  if (!hasGiftButton && !buy) return null
  return (
    <BottomBar
      needLinear={false}
      shadow={shadow}
      style={[styles.bar, {backgroundColor: colors.c43, minHeight: height}]}
      onLayout={onLayout}
    >
      {hasGiftButton && (
        <TouchableView
          elementId={gift.elementId ?? 'vipStrategyServiceDetail_skipexchange_4b1370'}
          disabled={areGiftCardsUnknown}
          // Reserve the button's space, so that it doesn't move the buy button when it appears.
          style={[styles.gift, areGiftCardsUnknown && styles.reserved]}
          onPress={gift.onPress}
        >
          <FastImage source={getImage('icon_dianka')} style={styles.giftIcon} />
          <AppText size={12} color={colors.c40} style={styles.label}>
            {t('button.gift')}
          </AppText>
        </TouchableView>
      )}
      {buy && (
        <View style={styles.buy}>
          {/* Without this wrapper, the badge's `bottom: '100%'` wouldn't refer to the height of the button on phones. */}
          <View>
            <ThemedButton
              elementId={buy.elementId ?? 'vipStrategyServiceDetail_skipbuy_b314e9'}
              style={[styles.button, {backgroundColor: buy.color ?? colors.c213}]}
              customButtonTextStyle={[styles.label, {color: buy.textColor ?? colors.c43}]}
              onPress={buy.onPress}
            >
              {buy.label ?? t('button.buy')}
            </ThemedButton>
            {cheapest && <CheapPriceCorner cheapPrice={dailyPrice(cheapest)} />}
          </View>
        </View>
      )}
    </BottomBar>
  )
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 15,
    paddingTop: 15,
    paddingBottom: 15,
    paddingHorizontal: 20,
    borderTopStartRadius: 15,
    borderTopEndRadius: 15,
  },
  gift: {minWidth: 66, maxWidth: '35%', alignItems: 'center', justifyContent: 'center', gap: 2},
  reserved: {opacity: 0},
  giftIcon: {width: 30, height: 30},
  buy: {flex: 1},
  // Long labels wrap to a second line, so the height is not fixed.
  button: {height: 'auto', minHeight: 45, paddingVertical: 4},
  label: {textAlign: 'center'},
})
