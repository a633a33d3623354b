import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {PlanIcon} from './PlanIcon'

/** Arrow that points forward in LTR and RTL layouts. */
export function Chevron({size = 18, color}: {size?: number; color?: string}) {
  const {isRTL} = usePluginTheme()
  return (
    <PlanIcon
      name={isRTL ? 'xunjianbaogao_icon_qiehuan_l' : 'xunjianbaogao_icon_qiehuan_r'}
      size={size}
      color={color}
    />
  )
}
