import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {StyleProp, ViewStyle} from 'react-native'
import {useApp} from '../../core/appModel'
import {MONTH} from '../../core/goods/durations'
import {percentOff} from '../../core/goods/getPrice'
import type {Goods} from '../../core/goods/types'
import {getPromotionColor} from '../../core/resources'
import {CornerBadge} from './CornerBadge'

/** Returns the badge text for an offer's discount, or undefined if it would say that the user saves 0%. */
export function formatDiscount({serviceTime, preferentialPeriod, price}: Goods): string | undefined {
  const {discountType} = price
  const period = serviceTime === MONTH ? 'month' : 'year'
  if (discountType === 'discountFirstTime') return t(`service_plan_card_first_${period}_discount`)
  if (discountType === 'discountCycle')
    return t(`service_plan_card_muti_${period}_discount`, {param0: preferentialPeriod})
  // All periods cost the same.
  const percent = percentOff(price)
  return percent ? t('service_plan_card_save', {discount: `${percent}%`}) : undefined
}

/** Badge with the discount of a promotion, in the promotion's colors. */
export function DiscountCornerBadge({goods, style}: {goods: Goods; style?: StyleProp<ViewStyle>}) {
  const {c30, c80} = usePluginTheme().colors
  const resources = useApp(app => app.promotionResources)
  const text = formatDiscount(goods)
  if (!text) return null
  const defaultColor = goods.price.discountType === 'discountEveryTime' ? c30 : c80
  const startColor = getPromotionColor(resources, 'vas_vip_goods_corner_bgA_')
  const endColor = getPromotionColor(resources, 'vas_vip_goods_corner_bgB_')
  return (
    <CornerBadge
      text={text}
      colors={startColor && endColor ? [startColor, endColor] : [defaultColor]}
      textColor={getPromotionColor(resources, 'vas_vip_goods_corner_color_')}
      style={style}
    />
  )
}
