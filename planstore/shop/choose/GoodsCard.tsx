import {t} from '@app/runtime/i18n/t'
import {session} from '@app/runtime/session'
import type {ColorTokens} from '@app/runtime/theme/getColors'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {FastImage} from '@app/services/ui/FastImage'
import {TouchableView} from '@app/services/ui/TouchableView'
import {AppText} from '@app/ui/AppText'
import {Gradient} from '@app/ui/Gradient'
import {StyleSheet, View} from 'react-native'
import {formatPlanNameByPeriod} from '../../common/plans/periodTexts'
import {toDays} from '../../core/goods/durations'
import {getGoodsImage} from '../../core/goods/getGoodsImage'
import {resourcePrefix} from '../../core/goods/serviceConfig'
import type {Goods} from '../../core/goods/types'
import {getGradeLook} from '../../core/grades/getGradeLook'
import type {GradeColors} from '../../core/grades/gradeColors'
import type {PromotionResource} from '../../core/models/app'
import {promotionResource} from '../../core/resources'
import type {ChargeType} from '../../core/types'
import {useGoodsContext} from '../shared/useGoodsContext'
import type {GoodsScreenInfo} from './goodsScreenInfo'
import {PriceLine} from './PriceLine'
import {formatDiscountTag, getBadge} from './planCardTexts'

interface GoodsCardProps {
  goods: Goods
  isSelected: boolean
  /** Whether to highlight the offer. */
  featured: boolean
  extroInfo: GoodsScreenInfo
  /** Colors of the corner badge during a promotion. */
  promotionResources?: readonly PromotionResource[] | undefined
  onPress(): void
}

/** Card of an offer with its duration, price and discount. */
export function GoodsCard(props: GoodsCardProps) {
  const {goods, isSelected, featured, extroInfo, promotionResources, onPress} = props
  const {chargeType = 'vipStrategy', themeMode, screenName} = extroInfo
  const {colors} = usePluginTheme()
  const goodsContext = useGoodsContext()
  const {goodsId, goodsType, grade, serviceTime, renewFlag} = goods
  const isDark = themeMode === 'dark'
  const {themeColor} = getGradeLook(goodsType, grade)
  const lightPriceColor = colors[isSelected ? themeColor.theme : themeColor.unSelectFontColor]
  const hasImage = featured && isSelected && isDark
  const tag = formatDiscountTag(goods, featured)
  const badge = getBadge(goods, featured)
  const promotionColors = getPromotionColors(promotionResources, chargeType)
  const discountBadgeColors = promotionColors.background ?? [colors.c80, colors.c80]
  return (
    <TouchableView
      role="radio"
      aria-checked={isSelected}
      elementId={`${goodsContext.chargeType}_${screenName}ServiceTimeGoodsCard_${goodsId}_6d789f`}
      throttle={false}
      onPress={onPress}
      style={[
        styles.card,
        isDark ? getDarkCardColors(colors, isSelected) : getLightCardColors(colors, isSelected, themeColor),
        hasImage && styles.cardWithImage,
      ]}
    >
      {hasImage && (
        <FastImage
          source={getGoodsImage('selectedAnnualGoodsCardBkg')}
          resizeMode="stretch"
          style={[StyleSheet.absoluteFill, styles.image]}
        />
      )}
      <AppText size={16} color={isDark ? colors.c113 : colors.c40} numberOfLines={1} style={styles.bold}>
        {formatPlanNameByPeriod(serviceTime) + getTesterNote(goods)}
      </AppText>
      {renewFlag === 'no' && (
        <AppText size={11} color={isDark ? colors.c113 : colors.c41}>
          {t('vasGoods:service_plan_card_available_days', {param0: toDays(serviceTime)})}
        </AppText>
      )}
      <PriceLine goods={goods} color={isDark ? colors.c113 : lightPriceColor}>
        {tag !== '' && (
          <View style={[styles.tag, {backgroundColor: colors.c80_10}]}>
            <AppText size={11} color={colors.c80} style={styles.bold}>
              {tag}
            </AppText>
          </View>
        )}
      </PriceLine>
      {badge && (
        <Gradient
          colors={badge.isPopular ? [colors.c32, colors.c117] : discountBadgeColors}
          angle={90}
          style={styles.badge}
        >
          <AppText size={10} color={promotionColors.text ?? colors.c43}>
            {badge.text}
          </AppText>
        </Gradient>
      )}
    </TouchableView>
  )
}

const getDarkCardColors = (colors: ColorTokens, isSelected: boolean) => ({
  backgroundColor: colors.c43_10,
  borderColor: isSelected ? colors.c42 : 'transparent',
})

const getLightCardColors = (colors: ColorTokens, isSelected: boolean, {lightBkg, theme}: GradeColors) =>
  isSelected
    ? {backgroundColor: colors[lightBkg], borderColor: colors[theme]}
    : {backgroundColor: colors.c107, borderColor: colors.c64}

/** Returns the App Store discount of the offer, which only testers see. */
const getTesterNote = ({iosDiscountType}: Goods) => (session.isTestHost ? (iosDiscountType ?? '') : '')

/** Returns the server's colors for the corner badge. The background is a gradient, which needs both of its colors. */
function getPromotionColors(resources: GoodsCardProps['promotionResources'], chargeType: ChargeType) {
  function getColor(part: 'cornerBGA' | 'cornerBGB' | 'cornerTextColor') {
    const color = promotionResource(resources, resourcePrefix(chargeType, part))?.color
    return typeof color === 'string' && color ? color : undefined
  }
  const startColor = getColor('cornerBGA')
  const endColor = getColor('cornerBGB')
  return {
    background: startColor && endColor ? [startColor, endColor] : undefined,
    text: getColor('cornerTextColor'),
  }
}

const BORDER = 1.5

const styles = StyleSheet.create({
  card: {
    minHeight: 90,
    alignItems: 'flex-start',
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderWidth: BORDER,
    borderRadius: 10,
    gap: 4,
  },
  cardWithImage: {borderColor: 'transparent', backgroundColor: 'transparent'},
  image: {borderRadius: 10},
  bold: {fontWeight: 'bold'},
  tag: {marginStart: 'auto', paddingHorizontal: 6, paddingVertical: 2, borderRadius: 4},
  badge: {
    position: 'absolute',
    top: -BORDER,
    end: -BORDER,
    height: 19,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 10,
    borderBottomEndRadius: 2,
  },
})
