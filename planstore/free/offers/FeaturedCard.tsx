import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {money} from '@app/services/base/money'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {AutoFitText} from '@app/ui/AutoFitText'
import {Gradient} from '@app/ui/Gradient'
import {StyleSheet, View} from 'react-native'
import {RecommendBubble} from '../../common/look/RecommendBubble'
import {vipPlanFormat} from '../../common/plans/periodTexts'
import {shortGradeName} from '../../core/grades/shortGradeName'
import {getImage} from '../../core/images/getImage'
import {yearStrategyDiscountRate} from '../../core/settings/editionSwitches'
import type {Offer} from '../types'
import {getTwoMonthsPrice} from './getTwoMonthsPrice'
import {OfferPrices, type PriceSizes} from './OfferPrices'

interface FeaturedCardProps {
  offer: Offer
  /** Whether this is the first offer, which has a gradient frame. */
  isFirst: boolean
  isChosen: boolean
  onPress(): void
  width: number
  sizes: PriceSizes
  /** Whether the card is wide enough for both prices side by side. */
  isWide?: boolean
  /** Angle of the frame's gradient, in degrees. */
  angle: number
  elementId: string
}

/** Offer card for lists that feature their first offer. */
export function FeaturedCard(props: FeaturedCardProps) {
  const {offer, isFirst, isChosen, onPress, width, sizes, isWide = false, angle, elementId} = props
  const {c10, c10_05, c32, c40, c41, c43, c51, c64, c80, c80_10, c113, c117, c117_08, c206} = usePluginTheme().colors
  const isHighlighted = isFirst && isChosen
  const frame = isHighlighted ? [c32, c117, c206] : [c113, c113]
  const plain = isChosen
    ? {borderWidth: 2, borderColor: c10, backgroundColor: c10_05}
    : {borderWidth: 1.5, borderColor: c64, backgroundColor: c43}
  const content = (
    <>
      <AutoFitText initFontSize={16} color={c40} style={styles.title}>
        {vipPlanFormat(offer.serviceTime)}
      </AutoFitText>
      <AppText size={11} color={c41}>
        {shortGradeName(offer.grade)}
      </AppText>
      <OfferPrices
        offer={offer}
        showsMonthlyPrice
        isFeatured
        color={c40}
        unitColor={c51}
        limit={width - 28}
        sizes={sizes}
        isSideBySide={isWide}
        tag={
          isHighlighted && (
            <View style={[styles.tag, {backgroundColor: c80_10}]}>
              <AppText size={11} color={c80} numberOfLines={1} style={styles.title}>
                {t('service_plan_card_discount_tag', {param0: yearStrategyDiscountRate})}
              </AppText>
            </View>
          )
        }
      />
    </>
  )
  return (
    <TouchableView
      elementId={elementId}
      role="radio"
      aria-checked={isChosen}
      throttle={false}
      onPress={onPress}
      style={{width}}
    >
      {isFirst ? (
        <Gradient colors={frame} angle={angle} style={styles.frame}>
          <View style={[styles.inside, {backgroundColor: c43}]}>
            <View style={[styles.fill, isHighlighted && {backgroundColor: c117_08}]}>{content}</View>
          </View>
          {isHighlighted && (
            <Gradient colors={[c32, c117]} angle={90} style={styles.ribbon}>
              <AppText size={11} color={c43} numberOfLines={1} style={styles.title}>
                {t('service_choose_plan_most_popular')}
              </AppText>
            </Gradient>
          )}
        </Gradient>
      ) : (
        <View style={[styles.plain, plain]}>{content}</View>
      )}
    </TouchableView>
  )
}

/** Bubble with the amount saved, shown below the first card while that card is selected. */
export function SavingsBubble({offer: {salePrice, serviceTime, currency}}: {offer: Offer}) {
  const {c80} = usePluginTheme().colors
  return (
    <RecommendBubble tip={{start: 30, end: 42}} style={styles.bubble}>
      <FastImage source={getImage('discount_icon')} style={styles.mark} />
      <AppText size={12} color={c80} style={[styles.title, styles.shrinking]}>
        {t('service_yearly_plan_selected_popup', {param0: money(currency, getTwoMonthsPrice(salePrice, serviceTime))})}
      </AppText>
    </RecommendBubble>
  )
}

const HEIGHT = 118

const styles = StyleSheet.create({
  title: {fontWeight: 'bold'},
  frame: {minHeight: HEIGHT, padding: 2, borderRadius: 15},
  inside: {flexGrow: 1, borderRadius: 13, overflow: 'hidden'},
  fill: {flexGrow: 1, gap: 4, padding: 12},
  ribbon: {position: 'absolute', top: -6, end: -2, paddingHorizontal: 8, paddingVertical: 2, borderRadius: 8},
  plain: {minHeight: HEIGHT, gap: 4, padding: 12, borderRadius: 15},
  tag: {minWidth: 56, height: 18, alignItems: 'center', justifyContent: 'center', borderRadius: 5},
  bubble: {marginTop: 2, minHeight: 37},
  mark: {width: 16, height: 16},
  shrinking: {flexShrink: 1},
})
