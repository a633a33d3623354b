import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Button} from '@app/services/ui/Button'
import {Popup} from '@app/services/ui/Popup'
import {AppImage} from '@app/ui/AppImage'
import {AppText} from '@app/ui/AppText'
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import {DeductionCycleExplain} from '../../common/prices/DeductionCycleExplain'
import {type GoodsImageName, getGoodsImage} from '../../core/goods/getGoodsImage'
import {percentOff} from '../../core/goods/getPrice'
import type {Goods} from '../../core/goods/types'
import {Countdown} from './Countdown'
import {GradientTagText} from './GradientTagText'
import {RetentionOfferCard} from './RetentionOfferCard'
import type {RetentionOffer} from './useRetentionOffer'

interface GoodsRetainPopupProps {
  visible: boolean
  offer: RetentionOffer
  onBuy(): void
  /** Called when the user declines the offer and leaves the shop. */
  onLeave(): void
}

/** Popup with a better offer, shown before the user leaves the shop. */
export function GoodsRetainPopup({visible, offer: {goods, expiresAt}, onBuy, onLeave}: GoodsRetainPopupProps) {
  const {colors, isRTL} = usePluginTheme()
  const {height} = useWindowDimensions()
  const percent = percentOff(goods.price)
  return (
    <Popup visible={visible} onClose={onLeave} imageBg={getGoodsImage('backRecallModalBkg').uri}>
      <ScrollView style={{maxHeight: height * 0.45}} showsVerticalScrollIndicator={false}>
        <AppText role="heading" size={20} color={colors.c40} style={styles.title}>
          {t('vasGoods:service_exclusive_annual_plan_popup_title')}
        </AppText>
        {Boolean(percent) && (
          <View style={[styles.tag, isRTL && styles.reversed]}>
            <AppImage source={getGoodsImage('ribbonLeftIcon')} size={24} resizeMode="contain" />
            <GradientTagText text={t('vasGoods:service_plan_card_discount_tag', {param0: `${percent}%`})} />
            <AppImage source={getGoodsImage('ribbonRightIcon')} size={24} resizeMode="contain" />
          </View>
        )}
        <RetentionOfferCard goods={goods} />
        {getBenefitRows(goods).map(({icon, label}, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: two benefits may have the same text
          <View key={index} style={styles.benefit}>
            <AppImage source={getGoodsImage(icon)} size={20} resizeMode="contain" />
            <AppText size={14} color={colors.c40} style={styles.label}>
              {label}
            </AppText>
          </View>
        ))}
      </ScrollView>
      {/* Outside the scroll view, so that the renewal price stays visible on small phones. */}
      <DeductionCycleExplain goods={goods} />
      <View style={styles.buttons}>
        <View>
          <Button elementId="vipStrategy_GoodsRetainPopup_buy" onPress={onBuy}>
            {t('vasGoods:switch.screen.premission.on')}
          </Button>
          <Countdown expiresAt={expiresAt} />
        </View>
        <Button type="transparent" elementId="vipStrategy_GoodsRetainPopup_cancel" onPress={onLeave}>
          {t('vasGoods:button.cancel')}
        </Button>
      </View>
    </Popup>
  )
}

interface BenefitRow {
  icon: GoodsImageName
  label: string
}

/** Returns all benefits if there are up to three, otherwise the first two and a line that mentions the others. */
function getBenefitRows({rightsDescList = []}: Goods): BenefitRow[] {
  const all = rightsDescList.map(({descr}): BenefitRow => ({icon: 'rightsLinearIcon', label: descr}))
  if (all.length <= 3) return all
  const more = t('vasGoods:service_exclusive_annual_plan_more_benefits')
  return [...all.slice(0, 2), {icon: 'moreBenefitsIcon', label: more}]
}

const styles = StyleSheet.create({
  title: {fontWeight: 'bold', textAlign: 'center'},
  tag: {marginVertical: 12, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8},
  reversed: {flexDirection: 'row-reverse'},
  benefit: {marginTop: 10, flexDirection: 'row', alignItems: 'center', gap: 8},
  label: {flexShrink: 1},
  buttons: {paddingTop: 18, paddingBottom: 10, gap: 4},
})
