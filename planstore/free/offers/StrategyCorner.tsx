import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import type {StyleProp, ViewStyle} from 'react-native'
import {CornerBadge} from '../../common/prices/CornerBadge'

interface StrategyCornerProps {
  /** Savings as a whole percentage. */
  discountRate: number
  style?: StyleProp<ViewStyle>
}

/** Corner badge that shows how much a longer plan saves. */
export function StrategyCorner({discountRate, style}: StrategyCornerProps) {
  const {c30} = usePluginTheme().colors
  return <CornerBadge text={t('service_plan_card_save', {discount: `${discountRate}%`})} colors={[c30]} style={style} />
}
