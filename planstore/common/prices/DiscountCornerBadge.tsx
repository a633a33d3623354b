import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {StyleProp, ViewStyle} from 'react-native'
import {useApp} from '../../core/appModel'
import {MONTH} from '../../core/goods/durations'
import {percentOff} from '../../core/goods/getPrice'
import type {Goods} from '../../core/goods/types'
import {promotionResource} from '../../core/resources'
import {CornerBadge} from './CornerBadge'

/**
 * Returns the badge text for an offer's discount, or undefined if all periods cost the same and the saving rounds to
 * 0%.
 */
export function formatDiscount({serviceTime, preferentialPeriod, price}: Goods): string | undefined {
  const {discountType} = price
  const period = serviceTime === MONTH ? 'month' : 'year'
  if (discountType === 'discountFirstTime') return t(`service_plan_card_first_${period}_discount`)
  if (discountType === 'discountCycle')
    return t(`service_plan_card_muti_${period}_discount`, {param0: preferentialPeriod})
  const percent = percentOff(price)
  return percent ? t('service_plan_card_save', {discount: `${percent}%`}) : undefined
}

/** Badge with the discount of a promotion, in the promotion's colors. */
export function DiscountCornerBadge({goods, style}: {goods: Goods; style?: StyleProp<ViewStyle>}) {
  const {c30, c80} = usePluginTheme().colors
  const resources = useApp(app => app.promotionResources)
  const text = formatDiscount(goods)
  if (!text) return null
  const color = (name: string) => promotionResource(resources, `vas_vip_goods_corner_${name}_`)?.color as string
  const backgroundColors = [color('bgA'), color('bgB')]
  const defaultColor = goods.price.discountType === 'discountEveryTime' ? c30 : c80
  return (
    <CornerBadge
      text={text}
      colors={backgroundColors.every(Boolean) ? backgroundColors : [defaultColor]}
      textColor={color('color')}
      style={style}
    />
  )
}
