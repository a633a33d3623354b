import {t} from '@app/runtime/i18n/t'
import {usePluginTheme} from '@app/runtime/theme/usePluginTheme'
import {kitSizes} from '@app/services/ui/kitSizes'
import {BuyBar} from '../../common/buybar/BuyBar'
import {CheapPriceCorner} from '../../common/buybar/CheapPriceCorner'
import {dailyPrice} from '../../common/buybar/dailyPrice'
import {useApp} from '../../core/appModel'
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
  const enabledPointCard = useApp(app => app.enabledPointCard)
  const isIspDev = isp?.isIspDev ?? false
  if (mode === 'none' || (isIspDev && !isp?.canActivate)) return null

  const labels = {
    tryFree: t('service_introduction_try_free_trial_button'),
    renewFree: renewFreeMainLabel,
    buy: t('button.buy'),
  }
  const [cheapest] = cheapList
  const hasMain = isIspDev || (mode === 'buy' ? enabledSupportBuy : supportFree)
  return (
    <BuyBar
      shadow={!guideVisible}
      height={kitSizes.bottomHeight + 10}
      gift={enabledPointCard && !isIspDev ? {onPress: onGiftPress} : undefined}
      buy={
        hasMain
          ? {
              label: isIspDev ? t('button.enabel') : labels[mode],
              color: isUsing ? colors.c10 : colors.c213,
              elementId: `vipStrategyServiceDetail_${elementIds[mode]}`,
              onPress: onMainPress,
            }
          : undefined
      }
      badge={mode === 'buy' && !isIspDev && cheapest && <CheapPriceCorner cheapPrice={dailyPrice(cheapest)} />}
    />
  )
}
