import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {kitSizes} from '@app/services/ui/kitSizes'
import {BuyBar} from '../../common/buybar/BuyBar'
import type {CheapestOffer} from '../../core/services/goods'
import {enabledSupportBuy, supportFree} from '../../core/settings/editionSwitches'
import type {BottomBarMode} from '../rules/getBottomBarMode'
import type {IspInfo} from '../rules/parseIspInfo'

interface ServiceBottomButtonsProps {
  mode: BottomBarMode
  /** Whether a plan is active. */
  isUsing: boolean
  /** Whether the guide is open. The bar then has no shadow, as it would be drawn over the guide. */
  guideVisible: boolean
  cheapList: CheapestOffer[]
  renewFreeMainLabel: string
  isp?: IspInfo | undefined
  onMainPress(): void
  onGiftPress(): void
}

const elementIds = {tryFree: 'skipFree_b314e9', renewFree: 'skipFreeRenew_b314e9', buy: 'skipbuy_b314e9'}

/** Bottom bar of a camera's service screen, with the button to buy or activate a plan. */
export function ServiceBottomButtons({
  mode,
  isUsing,
  guideVisible,
  cheapList,
  renewFreeMainLabel,
  isp,
  onMainPress,
  onGiftPress,
}: ServiceBottomButtonsProps) {
  const {colors} = usePluginTheme()
  if (mode === 'none') return null

  const barProps = {shadow: !guideVisible, height: kitSizes.bottomHeight + 10}
  const mainButton = {
    color: isUsing ? colors.c10 : colors.c213,
    elementId: `vipStrategyServiceDetail_${elementIds[mode]}`,
    onPress: onMainPress,
  }
  if (isp?.isIspDev) {
    if (!isp.canActivate) return null
    return <BuyBar {...barProps} buy={{...mainButton, label: t('button.enabel')}} />
  }

  const labels = {
    tryFree: t('service_introduction_try_free_trial_button'),
    renewFree: renewFreeMainLabel,
    buy: t('button.buy'),
  }
  const hasMainButton = mode === 'buy' ? enabledSupportBuy : supportFree
  const [cheapest] = cheapList
  return (
    <BuyBar
      {...barProps}
      gift={{onPress: onGiftPress}}
      buy={hasMainButton ? {...mainButton, label: labels[mode]} : undefined}
      cheapest={mode === 'buy' ? cheapest : undefined}
    />
  )
}
