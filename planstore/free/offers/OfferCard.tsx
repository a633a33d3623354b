import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {money} from '@app/services/base/money'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {AutoFitText} from '@app/ui/AutoFitText'
import {Gradient} from '@app/ui/Gradient'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {RecommendBubble} from '../../common/look/RecommendBubble'
import {vipPlanFormat} from '../../common/plans/periodTexts'
import {shortGradeName} from '../../core/grades/shortGradeName'
import {getImage} from '../../core/images/getImage'
import {yearStrategyDiscountRate} from '../../core/settings/editionSwitches'
import type {Offer} from '../types'
import {getTwoMonthsPrice} from './getTwoMonthsPrice'
import {OfferPrices} from './OfferPrices'
import type {PriceSizes} from './usePriceSizes'

interface OfferCardProps {
  offer: Offer
  /** Whether to highlight the offer. True only for the first one. */
  isFeatured: boolean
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

/** Offer card for lists that feature their first offer. That is always a yearly trial, see `getOfferLayout`. */
export function OfferCard(props: OfferCardProps) {
  const {offer, isFeatured, isChosen, onPress, width, sizes, isWide = false, angle, elementId} = props
  const {c40, c41, c51} = usePluginTheme().colors
  const content = (
    <>
      <AutoFitText initFontSize={16} color={c40} style={styles.bold}>
        {vipPlanFormat(offer.serviceTime)}
      </AutoFitText>
      <AppText size={11} color={c41}>
        {shortGradeName(offer.grade)}
      </AppText>
      <OfferPrices
        offer={offer}
        showsMonthlyPrice
        hasLargeCents
        color={c40}
        unitColor={c51}
        width={width - 28}
        sizes={sizes}
        isSideBySide={isWide}
        tag={isFeatured && isChosen && <DiscountRateTag />}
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
      {isFeatured ? (
        <GradientFrame isChosen={isChosen} angle={angle}>
          {content}
        </GradientFrame>
      ) : (
        <PlainFrame isChosen={isChosen}>{content}</PlainFrame>
      )}
    </TouchableView>
  )
}

/** Discount of a yearly plan, in percent. */
function DiscountRateTag() {
  const {c80, c80_10} = usePluginTheme().colors
  return (
    <View style={[styles.tag, {backgroundColor: c80_10}]}>
      <AppText size={11} color={c80} numberOfLines={1} style={styles.bold}>
        {t('service_plan_card_discount_tag', {param0: yearStrategyDiscountRate})}
      </AppText>
    </View>
  )
}

interface FrameProps {
  isChosen: boolean
  children: ReactNode
}

/** Frame of the featured card. While the card is selected, the frame has a gradient and a "Most popular" ribbon. */
function GradientFrame({isChosen, angle, children}: FrameProps & {angle: number}) {
  const {c32, c43, c113, c117, c117_08, c206} = usePluginTheme().colors
  return (
    <Gradient colors={isChosen ? [c32, c117, c206] : [c113, c113]} angle={angle} style={styles.gradientFrame}>
      <View style={[styles.inside, {backgroundColor: c43}]}>
        <View style={[styles.fill, isChosen && {backgroundColor: c117_08}]}>{children}</View>
      </View>
      {isChosen && (
        <Gradient colors={[c32, c117]} angle={90} style={styles.ribbon}>
          <AppText size={11} color={c43} numberOfLines={1} style={styles.bold}>
            {t('service_choose_plan_most_popular')}
          </AppText>
        </Gradient>
      )}
    </Gradient>
  )
}

function PlainFrame({isChosen, children}: FrameProps) {
  const {c10, c10_05, c43, c64} = usePluginTheme().colors
  const look = isChosen
    ? {borderWidth: 2, borderColor: c10, backgroundColor: c10_05}
    : {borderWidth: 1.5, borderColor: c64, backgroundColor: c43}
  return <View style={[styles.plainFrame, look]}>{children}</View>
}

/** Bubble with the amount saved, shown below the featured card while that card is selected. */
export function SavingsBubble({offer}: {offer: Offer}) {
  const {c80} = usePluginTheme().colors
  // A yearly plan is advertised as saving the price of two months.
  const savedAmount = money(offer.currency, getTwoMonthsPrice(offer.salePrice, offer.serviceTime))
  return (
    <RecommendBubble tip={{start: 30, end: 42}} style={styles.bubble}>
      <FastImage source={getImage('discount_icon')} style={styles.mark} />
      <AppText size={12} color={c80} style={[styles.bold, styles.shrinking]}>
        {t('service_yearly_plan_selected_popup', {param0: savedAmount})}
      </AppText>
    </RecommendBubble>
  )
}

const HEIGHT = 118

const styles = StyleSheet.create({
  bold: {fontWeight: 'bold'},
  gradientFrame: {minHeight: HEIGHT, padding: 2, borderRadius: 15},
  inside: {flexGrow: 1, borderRadius: 13, overflow: 'hidden'},
  fill: {flexGrow: 1, gap: 4, padding: 12},
  ribbon: {position: 'absolute', top: -6, end: -2, paddingHorizontal: 8, paddingVertical: 2, borderRadius: 8},
  plainFrame: {minHeight: HEIGHT, gap: 4, padding: 12, borderRadius: 15},
  tag: {minWidth: 56, height: 18, alignItems: 'center', justifyContent: 'center', borderRadius: 5},
  bubble: {marginTop: 2, minHeight: 37},
  mark: {width: 16, height: 16},
  shrinking: {flexShrink: 1},
})
