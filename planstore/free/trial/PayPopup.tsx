import {t} from '@app/runtime/i18n/t'
import type {ColorTokens} from '@app/runtime/theme/getColors'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {Popup} from '@app/services/ui/Popup'
import {AppText} from '@app/ui/AppText'
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import {PayBar, type PayBarProps} from '../../common/pay/bar/PayBar'
import {DeductionCycleExplain} from '../../common/prices/DeductionCycleExplain'
import {MarkedText} from '../../common/prices/MarkedText'
import {daysOf} from '../../core/goods/durations'
import {sameGrade} from '../../core/goods/grades'
import {FreeStrategyCard} from '../landing/FreeStrategyCard'
import {isTrial, type Offer} from '../types'
import {PlanBenefits} from './PlanBenefits'

interface PayPopupProps
  extends Pick<PayBarProps, 'confirmPay' | 'onPress' | 'termsCheckCallback' | 'termsConfirmCallback'> {
  offer: Offer
  /** What the offer's grade gives. */
  rights: readonly unknown[]
  visible: boolean
  onClose(): void
  screen: string
}

/** Says what the offer costs, now and later, and takes the payment. */
export function PayPopup({offer, rights, visible, onClose, screen, ...payment}: PayPopupProps) {
  const {colors} = usePluginTheme()
  const {width, height} = useWindowDimensions()
  const color = colors[gradeColors.get(offer.grade.toLowerCase()) ?? 'c10']
  const {currency, price, serviceTime, grade} = offer
  const isPromotion = !isTrial(offer)
  const [now, struck] = isPromotion ? [price.displayPrice, price.strikethroughPrice] : [0, offer.salePrice]
  const begins = isTrial(offer) ? offer.trial.level : grade
  return (
    <Popup
      visible={visible}
      title={t(isPromotion ? 'service_activate_package_title' : 'cloudStorageDetail.payTitle')}
      onClose={onClose}
    >
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        style={[styles.scroll, {maxHeight: Math.min(372, height * 0.4)}]}
        contentContainerStyle={styles.content}
      >
        <FreeStrategyCard
          type="goods"
          containerWidth={width - 20}
          freeDecoration
          strategy={{
            level: grade,
            serviceTime,
            renewFlag: offer.renewFlag === 'renew',
            showAvailableDays: offer.renewFlag !== 'renew',
            showPrice: now,
            liningPrice: struck,
            curName: offer.curName,
            curSymbol: offer.curSymbol,
          }}
        />
        {isTrial(offer) ? (
          <MarkedText
            text={t('freeStrategy.pay.text', {
              day: daysOf(offer.trial.serviceTime),
              money: `${currency}${offer.salePrice}`,
              content: t('renew.cancelTitle'),
            })}
            markColor={color}
            size={13}
            color={colors.c40}
            style={styles.terms}
          />
        ) : (
          <>
            <DeductionCycleExplain goods={offer} />
            {price.discountType === 'discountEveryTime' && offer.renewFlag === 'renew' && (
              <AppText size={11} color={colors.c40} style={styles.terms}>
                {t('good.renewInfo')}
              </AppText>
            )}
          </>
        )}
        <View style={[styles.divider, {borderColor: colors.c64}]} />
        {!sameGrade(begins, grade) && <PlanBenefits rights={rights} grade={grade} />}
      </ScrollView>
      <PayBar
        {...payment}
        isInModal
        color={color}
        price={{finalPrice: now, curSymbol: currency, ...(isPromotion && {liningPrice: struck})}}
        errorTrackInfo={{v_screen_name: screen}}
      />
    </Popup>
  )
}

const gradeColors = new Map<string, keyof ColorTokens>([
  ['basic', 'c203'],
  ['plus', 'c204'],
  ['starter', 'c211'],
  ['entry', 'c202'],
  ['pro', 'c205'],
])

const styles = StyleSheet.create({
  // The card's corner reaches over its edge.
  scroll: {flexGrow: 0, flexShrink: 1, marginHorizontal: -8},
  content: {paddingHorizontal: 8},
  terms: {marginVertical: 10, lineHeight: 19},
  divider: {marginVertical: 10, borderTopWidth: 1, borderStyle: 'dashed'},
})
