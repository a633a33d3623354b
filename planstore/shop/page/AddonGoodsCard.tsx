import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Checkbox} from '@app/services/ui/Checkbox'
import {Price} from '@app/services/ui/Price'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AccessibilityHidden} from '@app/ui/AccessibilityHidden'
import {AppText} from '@app/ui/AppText'
import {StyleSheet, View} from 'react-native'
import {formatPricePeriod} from '../../common/plans/periodTexts'
import type {Goods} from '../../core/goods/types'
import {MeasuredCard, type MeasuredCardProps} from '../choose/MeasuredCard'
import {useGoodsContext} from '../shared/useGoodsContext'

interface AddonGoodsCardProps {
  goods: Goods
  isTicked: boolean
  onTick(isOn: boolean): void
  screenName: string
  onSelectedLayout: MeasuredCardProps['onSelectedLayout']
}

const benefits = [
  'service_banner_descriptive_alerts',
  'service_smart_alert_filter_name',
  'play_events_filter_security_alerts',
]

/** Card for the add-on, which can be bought without a plan. */
export function AddonGoodsCard({goods, isTicked, onTick, screenName, onSelectedLayout}: AddonGoodsCardProps) {
  const {colors} = usePluginTheme()
  const {chargeType} = useGoodsContext()
  const elementIdPrefix = `${chargeType}_${screenName}AddonGoodsCard_selectAddOn_`
  const cardColors = isTicked ? {borderColor: colors.c206, backgroundColor: colors.c206_05} : {borderColor: colors.c113}
  return (
    <MeasuredCard onSelectedLayout={onSelectedLayout} style={styles.container}>
      <AppText size={14} color={colors.c41}>
        {t('vasGoods:service_new_purchase_page_add_on_tip')}
      </AppText>
      <TouchableView
        role="checkbox"
        aria-checked={isTicked}
        throttle={false}
        elementId={`${elementIdPrefix}34ea30`}
        onPress={() => onTick(!isTicked)}
        style={[styles.card, cardColors]}
      >
        <View style={styles.head}>
          <AppText size={16} color={colors.c40} style={styles.title}>
            {t('vasGoods:service_add_on_card_title')}
          </AppText>
          <AccessibilityHidden>
            <Checkbox
              checked={isTicked}
              checkedColor={colors.c206}
              elementId={`${elementIdPrefix}93444c`}
              onChange={({target}) => onTick(target.checked)}
            />
          </AccessibilityHidden>
        </View>
        <Price
          currency={goods.currency}
          amount={goods.price.displayPrice}
          unit={formatPricePeriod(goods.serviceTime)}
          size={24}
          signSize={14}
          unitSize={14}
          color={isTicked ? colors.c203 : colors.c213}
          style={styles.bold}
        />
        <View style={[styles.line, {backgroundColor: colors.c113}]} />
        {benefits.map(key => (
          <AppText key={key} size={14} color={colors.c40}>
            {`· ${t(`vasGoods:${key}`)}`}
          </AppText>
        ))}
      </TouchableView>
    </MeasuredCard>
  )
}

const styles = StyleSheet.create({
  container: {paddingHorizontal: 20, paddingTop: 12, gap: 12},
  card: {padding: 16, borderWidth: 1.5, borderRadius: 12, gap: 8},
  head: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12},
  title: {flexShrink: 1, fontWeight: 'bold'},
  bold: {fontWeight: 'bold'},
  line: {height: StyleSheet.hairlineWidth},
})
